/*
 * Builds the form for one member of a farmer's household and the list of those members. The form
 * asks the back end for no stored record: the page that opened it hands the worker over in an
 * event, which is copied into the form. New and changed workers are then posted to the same path,
 * and the id is what sets them apart.
 */
import { reactive } from 'vue'
import UniDataSelect from '@/components/choose/uni-data-select.vue'
import { choicesOf, fill, formOf, use } from '@/components/describe'
import { hasChinese } from '@/components/form/checks'
import { usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { farmerReportApi, type FarmerWorker, type Unsaved } from '../api'
import type { ReportCard } from '../report-card.vue'
import { reportForm, yearField } from '../reports'
import { farmerList } from './farmerList'

/**
 * Makes a drop-down out of the texts given, for questions with a few fixed answers.
 */
const oneOf = (...texts: string[]) => use(UniDataSelect, { localdata: choicesOf(...texts).list })

/** A working member of the household. */
export function labourForm() {
  // The id is left out of the blank texts, so a new worker is posted without one.
  const form = reactive<Unsaved<FarmerWorker>>(blankTexts('workName', 'workSex', 'workYear', 'workCivilization'))
  // Without this event the form stays blank and adds a worker. The id is set by hand because the
  // form starts without that member; losing it would make a correction look like a new worker.
  usePage().opener.on<FarmerWorker>('editData', (worker) => {
    form.id = worker.id
    fill(form, worker)
  })

  return formOf({
    ...reportForm(),
    form,
    infoList: () => [
      { title: '姓名', prop: 'workName' },
      { title: '性别', prop: 'workSex', control: oneOf('男', '女') },
      { title: '出生年份', prop: 'workYear', control: yearField('1980') },
      { title: '文化水平', prop: 'workCivilization', control: oneOf('小学及以下', '初中', '高中', '大专及以上') },
    ],
    checks: [
      ['workName', '姓名为空', hasChinese, '姓名应为中文'],
      ['workSex', '性别未选择'],
      ['workYear', '出生年份未选择'],
      ['workCivilization', '文化水平未选择'],
    ],
    // The form goes out as it stands, since its answers are already the texts that are stored.
    save: () => $http.post(farmerReportApi.farmerWorkEdit, form),
  })
}

export const labourList = {
  list: farmerList(farmerReportApi.getFarmerWork),
  formUrl: './addEditFamily',
  handsOver: true,
  editsAbove: true,
  card: ({ workName }: FarmerWorker): ReportCard => ({ title: workName }),
}
