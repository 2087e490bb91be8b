/*
 * Gives the texts for the codes stored in the records, and offers the warehouses by id.
 */
import type { Dictionaries } from '../../dictionaries'
import { warehouses } from './trace'

/**
 * The keys must match the codes written by the records, such as `1` and `2` for a material's
 * source.
 */
export default {
  source_material_source: { 1: '自制原料', 2: '外购原料' },
  source_production_type: { 1: '鲜菜', 2: '净菜', 3: '酱腌菜', 4: '脱水蔬菜' },
  source_monitor_status: { 0: '待审核', 1: '已通过', 2: '未通过' },
  source_flow_type: { 1: '线上销售', 2: '线下批发', 3: '商超直供', 4: '单位配送' },
  source_delivery_way: { 1: '自行配送', 2: '第三方冷链', 3: '快递', 4: '物流专线' },
  'cx_source_wearhouse,name,id': warehouses,
} satisfies Dictionaries
