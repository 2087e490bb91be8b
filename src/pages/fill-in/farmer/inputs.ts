/*
 * Builds the form in which a farmer reports the work, cost and harvest of a plot on one day, and
 * the card that shows such a report in the list. The form works on one reactive object whose rows
 * are edited in place, loads a stored report into it and posts it back. Form and card share one
 * lookup of the kinds of work: saving takes the code from it, the card takes the text.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import { type Choices, choices, formOf, storedRecord, use } from '@/components/describe'
import { isWhole } from '@/components/form/checks'
import { $http } from '@/utils/http'
import { type FarmerInputItem, type FarmerInputReport, farmerReportApi, type FarmerPlot } from '../api'
import type { ReportCard } from '../report-card.vue'
import { dayField, entryRows, reportForm, say } from '../reports'
import { farmerList } from './farmerList'

/** The kinds of work by their codes. */
const kinds: Choices = {
  list: ['施肥', '施药', '除草', '浇水', '采收'].map((text, position) => ({ text, value: position + 1 })),
}

/** Stored entries may name their kind by its code or by its text. */
const kindOf = ({ putIntoType }: FarmerInputItem) =>
  kinds.list.find(({ text, value }) => [text, String(value)].includes(String(putIntoType)))

/**
 * A function rather than a constant, because rows are edited in place: a shared object would make
 * typing in one row change the others.
 */
const newInput = (): FarmerInputItem => ({ id: '', putIntoType: '', userWork: '', money: '', recovery: '' })

/** What went into a plot on one day. */
export function inputForm() {
  const form = reactive<FarmerInputReport>({ id: '', massif: '', date: '', producePuts: [newInput()] })
  const plots = choices(farmerReportApi.plantList, {}, ({ massifName, id }: FarmerPlot) => {
    // An empty name falls back to the id as well, which `??` would not do: name '' and id '7' give
    // '7'. The same text serves as value, since the report keeps the name and not the id.
    const name = massifName || id
    return { text: name, value: name }
  })

  return formOf({
    ...reportForm(),
    form,
    load: storedRecord(form, farmerReportApi.produceList, { whole: true }),
    // Being a function, it reads `form.producePuts` anew at each call, so rows that loading has
    // replaced are found. A list built once would hold on to the first array.
    infoList: () => [
      { title: '地块', prop: 'massif', control: use(PickField, { range: plots }) },
      { title: '日期', prop: 'date', control: dayField },
      entryRows<FarmerInputItem>(form.producePuts, newInput, [
        { title: '投入类型', prop: 'putIntoType', control: use(PickField, { range: kinds }) },
        { title: '用工（人天）', prop: 'userWork', inputmode: 'numeric' },
        { title: '投入金额（元）', prop: 'money', inputmode: 'numeric' },
        { title: '采收量（公斤）', prop: 'recovery', inputmode: 'numeric' },
      ]),
    ],
    checks: [
      ['massif', '地块未选择'],
      ['date', '日期未选择'],
      [
        'producePuts',
        [
          ['putIntoType', '投入类型未选择'],
          ['userWork', '用工不能为空', isWhole, '用工应该为数字'],
          ['money', '投入金额不能为空', isWhole, '投入金额应为数字'],
          ['recovery', '采收公斤不能为空', isWhole, '采收应为数字'],
        ],
      ],
    ],
    // Rows are copied, so the form on screen stays as it is. A row whose kind is stored as '采收' or
    // as '5' goes out with the number 5; a kind that matches neither is sent unchanged.
    save() {
      const producePuts = form.producePuts.map((item) => ({
        ...item,
        putIntoType: kindOf(item)?.value ?? item.putIntoType,
      }))
      // The converted rows must come after `...form`, or the form's own rows would win.
      return $http.post(farmerReportApi.produceEdit, { ...form, producePuts, input_type: '' })
    },
  })
}

export const inputList = {
  list: farmerList(farmerReportApi.produceList),
  formUrl: './add',
  // A kind that the lookup does not know is shown as it was stored, so the cell does not go blank.
  card: ({ massif, date, producePuts }: FarmerInputReport): ReportCard<FarmerInputItem> => ({
    title: [say`地块：${massif}`, say`日期：${date}`],
    columns: [
      ['投入类型', (item) => kindOf(item)?.text ?? item.putIntoType],
      ['用工（人天）', 'userWork'],
      ['投入金额（元）', 'money'],
      ['采收量（公斤）', 'recovery'],
    ],
    rows: producePuts,
  }),
}
