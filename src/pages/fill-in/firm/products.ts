/*
 * Builds the form and the list card for the products of an enterprise. The paths and the kind come
 * from the caller, so the same code serves different sorts of enterprise. The form puts its fields
 * and checks on top of `firmForm`, which finds the stored product and either changes or adds it,
 * depending on whether the form has an id.
 */
import { reactive } from 'vue'
import { formOf, use } from '@/components/describe'
import { hasChinese } from '@/components/form/checks'
import LongText from '@/components/form/long-text.vue'
import { blankTexts } from '@/utils/object'
import type { FirmProductReport, FirmReportPaths } from '../api'
import type { ReportCard } from '../report-card.vue'
import { say } from '../reports'
import { firmForm, firmList } from './firmReport'
import ReportFile from './report-file.vue'

/**
 * Bears the name of the property it fills, so the fields below can use the short form.
 */
const placeholder = '请输入内容'

/** A product that an enterprise sells, with its inspection report. */
export function productForm(paths: FirmReportPaths, type: string) {
  // The kind is stored with the blank texts because loading reads it from the form and saving
  // sends it back. No field shows it, so the user cannot change it.
  const form = reactive<FirmProductReport>({
    ...blankTexts('id', 'productName', 'specifications', 'category', 'processingType'),
    ...blankTexts('productIntroduction', 'qualityInspectionReport'),
    type,
  })

  // Neither `take` nor `toSend` is given, so the product is sent just as the form holds it.
  return formOf({
    ...firmForm(form, paths),
    // The report is a file: its control fills in the address, and its check asks for no more than
    // that there is one.
    infoList: () => [
      { title: '产品名称', prop: 'productName', placeholder },
      { title: '规格', prop: 'specifications', placeholder },
      { title: '品类', prop: 'category', placeholder },
      { title: '加工种类', prop: 'processingType', placeholder },
      { title: '产品介绍', prop: 'productIntroduction', control: use(LongText, { placeholder }), below: true },
      { title: '质检报告', prop: 'qualityInspectionReport', control: use(ReportFile), below: true, border: false },
    ],
    checks: [
      ['productName', '产品名称不能为空', hasChinese, '产品名称应为中文'],
      ['specifications', '规格不能为空', hasChinese, '规格应为中文'],
      ['category', '品类名称不能为空', hasChinese, '品类应为中文'],
      ['processingType', '加工种类不能为空', hasChinese, '加工种类应为中文'],
      ['productIntroduction', '产品介绍不能为空', hasChinese, '产品介绍应为中文'],
      ['qualityInspectionReport', '文件没有上传'],
    ],
  })
}

/**
 * Must get the same paths and kind as the form, so that products saved there are found here.
 */
export const productList = (paths: FirmReportPaths, type: string) => ({
  list: firmList(paths, type),
  formUrl: './add',
  // The inspection report is left off the card and is seen in the form.
  card: (product: FirmProductReport): ReportCard => ({
    title: product.productName,
    facts: [
      [say`规格: ${product.specifications}`, say`品类: ${product.category}`],
      [say`加工种类: ${product.processingType}`],
      [say`产品介绍: ${product.productIntroduction}`],
    ],
  }),
})
