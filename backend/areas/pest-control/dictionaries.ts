/*
 * Maps dictionary codes to option texts or to whole record lists. Crop codes count from 1, disease
 * codes from 0, and two keys share the drug list.
 */
import type { Dictionaries } from '../../dictionaries'
import { drugs } from './drugs'
import { crops, holders } from './holders'

export default {
  plant_type: Object.fromEntries(crops.map((crop, index) => [`${index + 1}`, crop])),
  'cx_bch_prevent_code,owner,id': holders,
  'cx_bch_drug,ingredient,id': drugs,
  'cx_bch_drug,ingredient,content': drugs,
  bch_weather: { 0: '多云', 1: '晴', 2: '雨', 3: '阴', 4: '雪' },
  bch_botany_object: {
    0: '柑橘黄龙病',
    1: '柑橘木虱',
    2: '柑橘溃疡病',
    3: '黄瓜绿斑驳花叶病毒病',
    4: '葡萄根瘤蚜',
    5: '瓜类果斑病',
    6: '番薯茎腐病',
    7: '梨树疫病',
  },
} satisfies Dictionaries
