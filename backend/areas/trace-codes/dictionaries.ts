/*
 * Gives the codes of the trace service their labels; `source_bulk_type` counts from 0, the others
 * from 1.
 */
import type { Dictionaries } from '../../dictionaries'

export default {
  source_code_type: { 1: '蔬菜', 2: '水果', 3: '粮油', 4: '茶叶' },
  source_plant_model: { 1: '露地种植', 2: '大棚种植', 3: '水培' },
  source_warn_type: { 1: '质量安全', 2: '气象灾害', 3: '病虫害' },
  source_bulk_type: { 0: '生产类主体', 1: '电商销售类主体', 2: '物流服务类主体', 3: '加工类主体' },
  source_execute_type: { 1: '日常巡查', 2: '专项抽检', 3: '行政处罚' },
} satisfies Dictionaries
