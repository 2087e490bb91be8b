import type { Dictionaries } from '../../dictionaries'
import { drugs } from './drugs'
import { crops, holders } from './holders'

export default {
  plant_type: Object.fromEntries(crops.map((crop, index) => [`${index + 1}`, crop])),
  'cx_bch_prevent_code,owner,id': holders,
  'cx_bch_drug,ingredient,id': drugs,
  'cx_bch_drug,ingredient,content': drugs,
} satisfies Dictionaries
