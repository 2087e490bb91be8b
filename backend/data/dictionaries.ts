import type { DictItem } from '../../src/api/types'
import { type Call, Refusal } from '../call'
import type { Naming, Row } from '../operations'
import { enterprises } from './producers'
import { warehouses } from './trace'

/** Dictionary rows by code; `title` is the same text under the name that some screens read. */
const dictionaries: Record<string, Record<string, string>> = {
  source_material_source: { 1: '自制原料', 2: '外购原料' },
  source_production_type: { 1: '鲜菜', 2: '净菜', 3: '酱腌菜', 4: '脱水蔬菜' },
  source_monitor_status: { 0: '待审核', 1: '已通过', 2: '未通过' },
  source_flow_type: { 1: '线上销售', 2: '线下批发', 3: '商超直供', 4: '单位配送' },
  source_delivery_way: { 1: '冷链配送', 2: '常温运输', 3: '快递', 4: '客户自提' },
  source_code_type: { 1: '蔬菜', 2: '水果', 3: '粮油', 4: '茶叶' },
  source_plant_model: { 1: '露地种植', 2: '大棚种植', 3: '水培' },
  source_warn_type: { 1: '质量安全', 2: '气象灾害', 3: '病虫害' },
  source_bulk_type: { 0: '生产类主体', 1: '电商销售类主体', 2: '物流服务类主体', 3: '加工类主体' },
  source_execute_type: { 1: '日常巡查', 2: '专项抽检', 3: '行政处罚' },
}

/** Tables that may be read as a dictionary, by the name used in the code. */
const tables: Record<string, readonly Row[]> = {
  cx_source_wearhouse: warehouses,
  cx_cyzt_enterprise: enterprises,
}

/** The rows of a code, or of "table,text column,value column[,column=value]". */
export function dictionaryRows(code: string, { rows }: Pick<Call, 'rows'>): DictItem[] {
  const [name, textColumn, valueColumn, filter] = code.split(',').map((part) => part.trim())
  if (!textColumn)
    return Object.entries(dictionaries[name] ?? {}).map(([value, text]) => ({ value, text, title: text }))
  if (!Object.hasOwn(tables, name)) throw new Refusal(`字典不存在：${name}`)
  const [column, wanted] = filter?.split('=') ?? []
  return rows(tables[name])
    .filter((row) => !wanted || cell(row, column) === wanted)
    .map((row) => ({ value: cell(row, valueColumn), text: cell(row, textColumn), title: cell(row, textColumn) }))
}

/** Names a stored value after the dictionary row it stands for. */
export function inDictionary(code: string): Naming {
  return (value, call) => dictionaryRows(code, call).find((row) => row.value === value)?.text
}

/** The value under a column name such as "enterprise_name". */
function cell(row: Row, column: string) {
  const field = column.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())
  return String(row[field as keyof Row] ?? '')
}
