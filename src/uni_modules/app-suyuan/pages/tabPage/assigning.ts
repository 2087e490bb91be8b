/*
 * Builds the form that assigns a run of blank codes to goods. The first code is scanned before the
 * last; each is checked on the back end to be blank, and the last must belong to the same series
 * and not come before the first. Once the enterprise is known, its id goes into the form and its
 * bases, batches and goods replace the empty choices. The page receives the form's description
 * together with those choices and the number of codes in the run.
 */
import { computed, reactive, ref, shallowReactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import { type Choices, type FormDescription, use } from '@/components/describe'
import { needed } from '@/components/form/checks'
import { dictionary } from '@/mixins/dictMixin'
import { onReturn } from '@/mixins/onReturn'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { codeScan } from '@/utils/scan'
import { suyuanApi } from '../../api'
import { mySubject } from '../../mySubject'
import { readPrintedCode } from '../../printedCode'
import { recordFormMixin } from '../../recordFormMixin'
import { INCOMPLETE } from './goodsRegistration'
import ScanField from './scan-field.vue'

/** Binds a run of pre-printed blank codes, named by its first and its last one, to what is sold under them. */
export function assigning() {
  // An empty text in startSort or endSort means not scanned yet, which keeps it apart from a sort
  // of 0.
  const form = reactive({
    startSort: '' as number | '',
    endSort: '' as number | '',
    subjectId: '',
    type: '',
    address: '',
    batchId: '',
    goodsId: '',
  })
  /** The series of the first code. */
  const number = ref<string>()
  // Both ends belong to the run: 101 to 150 makes 50 codes, and 101 to 101 makes one. Without an
  // end it is 0.
  const count = computed(() => (form.endSort === '' ? 0 : Number(form.endSort) - Number(form.startSort) + 1))

  // The lists start empty because they depend on the enterprise. infoList reads them from here on
  // each call, so it picks up the replaced ones.
  const offered = shallowReactive<Record<'bases' | 'batches' | 'goods', Choices>>({
    bases: { list: [] },
    batches: { list: [] },
    goods: { list: [] },
  })
  const types = dictionary('source_code_type')

  // The three lists are created for this enterprise's id, so they can't be set up before it is
  // known.
  const { name, load } = mySubject(({ id }) => {
    const { getBaseAreaDics, getBatchList, shelfDics } = recordFormMixin(id)
    form.subjectId = id
    Object.assign(offered, { bases: getBaseAreaDics(), batches: getBatchList(), goods: shelfDics() })
  })
  // The user may come back with new goods.
  onReturn(() => offered.goods.load?.())

  // Gives the code's sort and series, or shows a message. Callers take a falsy result as a
  // failure, so they rely on showToast returning nothing.
  async function readBlank(text: string) {
    const { sign, number } = readPrintedCode(text)
    if (!sign) return $toast.showToast('请扫描正确的二维码')
    const { result } = await $http.get(suyuanApi.scanQRCodeResult, { sign })
    return result?.isBlank ? { sort: Number(result.sort), number } : $toast.showToast('请扫描空白二维码')
  }

  const scanStart = codeScan(async (text) => {
    const code = await readBlank(text)
    if (!code) return
    number.value = code.number
    // The old end was checked against the former start and series, so a new start empties it.
    Object.assign(form, { startSort: code.sort, endSort: '' })
  }, 'startSort')

  const scanLast = codeScan(async (text) => {
    const code = await readBlank(text)
    if (!code) return
    // The series is compared first, since sorts can only be put in order within one series. With a
    // start of 101, an end of 101 is accepted and 100 is refused; a refusal leaves the former end
    // in place.
    if (code.number !== number.value) return $toast.showToast('请扫描同系列空白码')
    if (code.sort < Number(form.startSort)) return $toast.showToast('请按顺序扫描结束码')
    form.endSort = code.sort
  }, 'endSort')
  // Without a start there is nothing to compare the end with, so the scanner isn't even opened.
  const scanEnd = () => (form.startSort === '' ? $toast.showToast('请先扫描起始码') : scanLast())

  const assignment = {
    form,
    beside: reactive({ number }),
    load,
    infoList: () => [
      { title: '起始码', prop: 'startSort', control: use(ScanField, { scan: scanStart }) },
      { title: '结束码', prop: 'endSort', control: use(ScanField, { scan: scanEnd }) },
      { title: '企业主体', star: true, value: name.value },
      { title: '农产品类别', prop: 'type', control: use(PickField, { range: types }) },
      {
        title: '所属基地',
        prop: 'address',
        control: use(PickField, { range: offered.bases }),
        notice: '非必填写内容，需进行维护选择',
      },
      { title: '流通批次', prop: 'batchId', control: use(PickField, { range: offered.batches }) },
      { title: '产品名称', slot: 'goods' },
    ],
    starred: true,
    checks: needed(INCOMPLETE, 'startSort', 'endSort', 'subjectId', 'type'),
    warn: $toast.showToast,
    // The series isn't a member of the form, so it is added here; the sorts alone wouldn't tell
    // which series they belong to.
    save: () => $http.post(suyuanApi.fillQRCode, { ...form, number: number.value }),
    finish: ({ goRedirectAndRefreshPage }) =>
      goRedirectAndRefreshPage('', '赋码成功!', '../firm/index', { shown: 0, over: 1500 }),
  } satisfies Omit<FormDescription<typeof form>, 'action'>

  // The goods row is only a slot, so the page needs the choices from offered to fill it.
  return { assignment, offered, count }
}
