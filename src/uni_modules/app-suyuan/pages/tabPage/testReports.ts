import { textRows } from '@/components/describe'

/** A test report as consumers read it; whatever is unknown is missing. */
export interface ReportRow {
  reportNumber?: string
  monitorTime?: string
  signTime?: string
  productTypeName?: string
  goodsId?: string
  /** The verdict. */
  statusName?: string
  /** A picture of the report. */
  image?: string
}

export const sampleReport: ReportRow = {
  reportNumber: 'F20230618',
  monitorTime: '2023/6/18',
  signTime: '2023/6/19',
  productTypeName: '禾芷',
}

export const reportRows = ({ productTypeName, reportNumber, monitorTime, signTime }: ReportRow) =>
  textRows({ 样品: productTypeName, 抽样单编号: reportNumber, 抽样日期: monitorTime, 签发日期: signTime })
