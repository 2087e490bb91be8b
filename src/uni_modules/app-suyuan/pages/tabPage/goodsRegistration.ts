/*
 * Describes the form on which an enterprise adds goods for sale. One reactive object holds the
 * answers as texts; the rows name its fields by `prop`, the checks look at the same names, and
 * saving posts the whole object. The enterprise itself is not typed in: it comes from `mySubject`,
 * which supplies both the shown name and the stored id.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import { formOf, use } from '@/components/describe'
import { needed } from '@/components/form/checks'
import LongText from '@/components/form/long-text.vue'
import { dictionary } from '@/mixins/dictMixin'
import { goBack } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { suyuanApi } from '../../api'
import { mySubject } from '../../mySubject'
import { photos } from '../../recordFormMixin'

export const INCOMPLETE = '请将必填项填写完整信息'

/** What an enterprise sells under its trace codes. */
export function goodsRegistration() {
  const form = reactive({
    ...blankTexts('subjectId', 'title', 'suttle', 'originalPrice', 'price', 'productType', 'img'),
    ...blankTexts('code', 'brand', 'scale', 'channel', 'qualityStandard', 'intro', 'buyUrl'),
  })
  // The id goes into the form, where the check on `subjectId` needs it; the row for the enterprise
  // has no `prop` and only shows the name.
  const { name, load } = mySubject(({ id }) => (form.subjectId = id))
  const plantModels = dictionary('source_plant_model', ({ title = '', value }) => ({
    text: title,
    value,
  }))

  // `Prop` is bound to the keys of `form`, so a misspelt field does not compile. `line('品牌',
  // 'brand')` gets the placeholder "请输入品牌"; rows that need another one spread the result and
  // override it.
  const line = <Prop extends keyof typeof form>(title: string, prop: Prop) => ({
    title,
    prop,
    placeholder: `请输入${title}`,
  })
  const text = <Prop extends keyof typeof form>(title: string, prop: Prop) => ({
    title,
    prop,
    control: use(LongText, { placeholder: `请输入${title}` }),
    below: true,
  })

  return formOf({
    form,
    load,
    // A function, so that each call reads `name.value` afresh and can show a name that was set
    // after the form was built.
    infoList: () => [
      { title: '企业主体', star: true, value: name.value },
      line('商品标题', 'title'),
      { ...line('净重', 'suttle'), placeholder: '请输入生产净重XXXKg' },
      { ...line('原价(元)', 'originalPrice'), inputmode: 'decimal' },
      { ...line('现价(元)', 'price'), inputmode: 'decimal' },
      { title: '种植模式', prop: 'productType', control: use(PickField, { range: plantModels }) },
      { title: '产品图', prop: 'img', control: photos() },
      line('产品编码', 'code'),
      line('品牌', 'brand'),
      line('规格包装', 'scale'),
      line('主销售渠道', 'channel'),
      line('品控标准', 'qualityStandard'),
      text('产品介绍', 'intro'),
      text('购买链接', 'buyUrl'),
    ],
    starred: true,
    checks: needed(INCOMPLETE, 'subjectId', 'title', 'suttle', 'originalPrice', 'productType', 'img'),
    warn: $toast.showToast,
    // `status` comes after the spread, so it would win over a field of that name. `shelfDics` in
    // the record forms asks for this same status.
    save: () => $http.post(suyuanApi.goodAdd, { ...form, status: 'putaway' }),
    finish({ closeAfter }) {
      $toast.showSuccess('添加成功')
      void closeAfter(1500)
    },
    action: '添加',
    other: { text: '取消', tap: () => goBack() },
  })
}
