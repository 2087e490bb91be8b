/*
 * Builds the form for the yearly figures of an enterprise and the card that sums them up. As with
 * products, the caller gives the paths and the kind, and `firmForm` loads the stored year and
 * decides between changing and adding. The figures are kept as texts throughout; units are joined
 * to them just for the card and never enter the form.
 */
import { reactive } from 'vue'
import { formOf } from '@/components/describe'
import { isWhole } from '@/components/form/checks'
import { blankTexts, withUnit } from '@/utils/object'
import type { FirmReportPaths, FirmYearReport } from '../api'
import type { ReportCard } from '../report-card.vue'
import { say, yearField } from '../reports'
import { firmForm, firmList } from './firmReport'

/**
 * Shared by the nine figures. It merely suggests a keyboard of digits and keeps nothing else out,
 * so each figure has a check of its own as well.
 */
const figure = { inputmode: 'numeric' } as const

/** The figures of one business year. */
export function yearForm(paths: FirmReportPaths, type: string) {
  // Two calls of `blankTexts` make up one object. The kind comes with them because `firmForm`
  // reads it from the form when loading.
  const form = reactive<FirmYearReport>({
    ...blankTexts('id', 'year', 'output', 'sale', 'totalSales', 'consignmentProductsNumber'),
    ...blankTexts('consignmentProductsMoney', 'salesMoney', 'outputValue', 'profit', 'patent'),
    type,
  })

  // With no `toSend`, the figures go out as the texts that were typed.
  return formOf({
    ...firmForm(form, paths),
    // Each figure here has its line among the checks below; a new one needs both, and a blank text
    // above.
    infoList: () => [
      { title: '年份', prop: 'year', control: yearField() },
      { title: '生产量（吨）', prop: 'output', ...figure },
      { title: '销售量（吨）', prop: 'sale', ...figure },
      { title: '总销售额（万元）', prop: 'totalSales', ...figure },
      { title: '代销产品数量（吨）', prop: 'consignmentProductsNumber', ...figure },
      { title: '代销产品金额（万元）', prop: 'consignmentProductsMoney', ...figure },
      { title: '直营店营销金额（万元）', prop: 'salesMoney', ...figure },
      { title: '企业产值（万元）', prop: 'outputValue', ...figure },
      { title: '企业利润（万元）', prop: 'profit', ...figure },
      { title: '企业新增专利数量（个）', prop: 'patent', ...figure, border: false },
    ],
    checks: [
      ['year', '年份未选择'],
      ['output', '生产量不能为空', isWhole, '生产量应为数字'],
      ['sale', '销售量不能为空', isWhole, '销售量应为数字'],
      ['totalSales', '总销售额不能为空', isWhole, '总销售额应为数字'],
      ['consignmentProductsNumber', '代销产品数量不能为空', isWhole, '代销产品数量应为数字'],
      ['consignmentProductsMoney', '代销产品金额不能为空', isWhole, '代销产品金额应为数字'],
      ['salesMoney', '直营店销售金额不能为空', isWhole, '直营店销售金额应为数字'],
      ['outputValue', '企业产值不能为空', isWhole, '企业产值应为数字'],
      ['profit', '企业利润不能为空', isWhole, '企业利润应为数字'],
      ['patent', '新增专利个数不能为空', isWhole, '新增专利个数应为数字'],
    ],
  })
}

/** A producer's list shows the bare figures, a processor's their units as well. */
export const yearList = (paths: FirmReportPaths, type: string, [tonnes, money, patents] = ['', '', '']) => ({
  list: firmList(paths, type),
  formUrl: './add',
  // The three units go by position: the first to quantities, the second to sums of money, the
  // third to the patents. With ['吨', '万元', '个'], output gets the first and profit the second. The
  // blank defaults apply when the whole argument is left out; a shorter array leaves the remaining
  // units undefined.
  card: (year: FirmYearReport): ReportCard => ({
    title: say`年份：${year.year}`,
    facts: [
      [`生产量: ${withUnit(year.output, tonnes)}`, `销售量: ${withUnit(year.sale, tonnes)}`],
      [
        `总销售额: ${withUnit(year.totalSales, money)}`,
        `代销产品数量: ${withUnit(year.consignmentProductsNumber, tonnes)}`,
      ],
      [
        `代销产品金额： ${withUnit(year.consignmentProductsMoney, money)}`,
        `直营店营销额：${withUnit(year.salesMoney, money)}`,
      ],
      [`企业产值：${withUnit(year.outputValue, money)}`, `企业利润：${withUnit(year.profit, money)}`],
      [`企业新增专利数量：${withUnit(year.patent, patents)}`],
    ],
  }),
})
