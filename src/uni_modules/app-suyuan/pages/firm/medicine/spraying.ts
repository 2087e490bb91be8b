/*
 * Describes the list, the form and the detail view of pesticide records, which are field work of
 * type 'drug'. What all field work shares comes from fieldWork, and the rows for the materials
 * come from usedMaterials; this code adds the disease, the symptom and the pesticides used. A form
 * holds one or more uses in expendList, and the detail view turns each of them into a group of
 * rows.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import { choices, type Choices, detailOf, formOf, textRows, use } from '@/components/describe'
import { isIncomplete } from '@/components/form/checks'
import { suyuanApi } from '../../../api'
import { photos, recorded, recordFormMixin } from '../../../recordFormMixin'
import { newWork, saveWork, workChecks, workFields, workList, workRows } from '../fieldWork'
import { materialField, usedAmounts, usedRows } from '../usedMaterials'

/**
 * A function, so that each use gets an object of its own; a shared one would make all rows change
 * together.
 */
const newUse = () => ({ materialId: '', image: '', batch: '', rest: '根据用药进显示', amount: '', firm: '' })

/** Records keep a pest by its name. */
const pest = ({ name }: { name: string }) => ({ name, value: name, text: name })
const usualPests = ['二化螟', '小菜蛾', '蝗虫'].map((name) => pest({ name }))

/** The pests of the back end; until it has told any, the usual ones stand in for them. */
function pestChoices(): Choices {
  // The list is loaded later than this runs, so it is read through getters: each read sees the
  // present state, and the usual pests give way as soon as the loaded list has an entry.
  const told = choices(suyuanApi.disasterDics, {}, pest)
  return {
    get list() {
      return told.list.length ? told.list : usualPests
    },
    get standsIn() {
      return !told.list.length
    },
    load: told.load,
  }
}

export const spraying = {
  list: () => ({
    ...workList('drug', '用药记录', usedAmounts),
    addUrl: './medicineAdd',
    detailUrl: './medicineDetail',
    firstPageOnly: true,
  }),

  form() {
    const form = reactive({ type: 'drug', ...newWork, diseaseName: '', symptom: '', expendList: [newUse()] })
    const fields = workFields('用药日期')
    // Created once here and not in infoList, so that every use shares the same choices and addUse
    // loads the very list the pickers show.
    const materials = recordFormMixin().fatNameDics(4)
    const pests = pestChoices()

    // The new row appears only after the materials have loaded; if loading fails, no row is added.
    async function addUse() {
      await materials.load()
      form.expendList.push(newUse())
    }

    return formOf({
      ...recorded,
      form,
      infoList: () => [
        ...fields,
        { title: '病害名称', prop: 'diseaseName', control: use(PickField, { range: pests }) },
        { title: '主要症状', prop: 'symptom' },
        {
          title: '用药',
          rows: form.expendList,
          add: addUse,
          // Each use gets its own rows. Passing it to materialField lets a choice of material
          // write the maker into this use's firm and not into a neighbour's.
          infoList: (use) => [
            materialField('农药名称', materials, use),
            { title: '生产厂商', prop: 'firm' },
            { title: '用药批次', prop: 'batch' },
            { title: '用量（kg）', prop: 'amount', inputmode: 'decimal' },
            { title: '休药期', value: use.rest },
            { title: '图片', prop: 'image', control: photos() },
          ],
        },
        { title: '用药成本', value: '根据用量计算' },
      ],
      checks: [
        ...workChecks,
        ['diseaseName', '病害不能为空'],
        ['symptom', '症状不能为空'],
        ({ expendList }) => expendList.some(isIncomplete) && '用药情况不能为空',
      ],
      save: () => saveWork(form),
    })
  },

  detail: () =>
    detailOf({
      url: suyuanApi.produceList,
      // The materials are numbered from 1, so two uses give the groups 用药1 and 用药2; a record
      // without expendList gives none.
      formConfig: (work) => [
        ...workRows('用药日期', work),
        ...textRows({ 病害名称: work.diseaseName, 主要症状: work.symptom }),
        ...usedRows('用药', work, (used) => ({
          农药名称: used.materialName,
          生产厂商: used.firm,
          用药批次: used.batch,
          '用量（kg）': used.amount,
          休药期: used.rest,
        })),
        ...textRows({ 用药成本: '125元' }),
      ],
    }),
}
