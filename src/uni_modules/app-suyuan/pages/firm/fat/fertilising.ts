/*
 * Describes fertilising as a list, an entry form and a detail page, on top of the parts shared
 * with other field work. The form starts with one row of material and can grow; saving reduces the
 * rows to what is sent. The detail page shows the saved record and looks up the makers separately,
 * so their names may arrive after the rest.
 */
import { reactive } from 'vue'
import { detailOf, findRecord, formOf, textRows } from '@/components/describe'
import { needed } from '@/components/form/checks'
import { ifAnswered } from '@/utils/reply'
import { type FarmingMaterial, suyuanApi, type UsedMaterial } from '../../../api'
import { materialList, photos, recorded, recordFormMixin } from '../../../recordFormMixin'
import { newWork, saveWork, workChecks, workFields, workList, workRows } from '../fieldWork'
import { materialField, usedAmounts, usedRows } from '../usedMaterials'

const UNFILLED = '用肥情况不能为空'

/**
 * A function, because each row needs an object of its own; a shared one would make all rows change
 * together.
 */
const newUse = () => ({ materialId: '', firm: '', amount: '', proportion: '', image: '' })

export const fertilising = {
  list: () => ({
    ...workList('fertilizer', '用肥记录', usedAmounts),
    addUrl: './fatAdd',
    detailUrl: './fatDetail',
  }),

  form() {
    const form = reactive({ type: 'fertilizer', ...newWork, expendList: [newUse()] })
    const fields = workFields('用肥日期')
    // 3 is the type of fertilisers in `FarmingMaterial`.
    const materials = recordFormMixin().fatNameDics(3)

    /** The maker only helps the user to recognise the material. */
    const expendList = () =>
      form.expendList.map(({ materialId, amount, proportion, image }) => ({ materialId, amount, proportion, image }))

    // Loads the materials again with each new row and hands the result of `load` back to the
    // caller.
    function addUse() {
      form.expendList.push(newUse())
      return materials.load()
    }

    return formOf({
      ...recorded,
      form,
      infoList: () => [
        ...fields,
        {
          title: '用肥',
          rows: form.expendList,
          add: addUse,
          infoList: (use) => [
            materialField('肥料名称', materials, use),
            { title: '生产商', prop: 'firm' },
            { title: '用量（kg）', prop: 'amount', inputmode: 'decimal' },
            { title: '比例', prop: 'proportion' },
            { title: '图片', prop: 'image', control: photos() },
          ],
        },
        { title: '用肥成本', value: '根据用量计算' },
      ],
      checks: [
        ...workChecks,
        ['expendList', needed(UNFILLED, 'materialId', 'amount', 'proportion', 'image'), UNFILLED],
      ],
      // `expendList` must follow the spread, so that the reduced rows replace those of the form.
      save: () => saveWork({ ...form, expendList: expendList() }),
    })
  },

  detail() {
    // Firms by material id. It is reactive because the entries are filled in after the record has
    // come.
    const makers = reactive<Record<string, string>>({})

    // Without an answer nothing is stored, and the row falls back on the `firm` in the record
    // itself.
    async function findMaker({ materialId }: UsedMaterial) {
      const material = await ifAnswered(findRecord<FarmingMaterial>(materialList, materialId))
      if (material) makers[materialId] = material.firm
    }

    return detailOf({
      url: suyuanApi.produceList,
      // The lookups start together and none is waited for; a record without materials starts none.
      getAfter: ({ expendList }) => expendList?.forEach(findMaker),
      formConfig: (work) => [
        ...workRows('用肥日期', work),
        ...usedRows('用肥', work, (used) => ({
          肥料名称: used.materialName,
          生产商: makers[used.materialId] ?? used.firm,
          '用量（kg）': used.amount,
          比例: used.ratio,
        })),
        ...textRows({ 用肥成本: '根据用量计算' }),
      ],
    })
  },
}
