/*
 * Builds the sample supply offers and competing products, along with the table of origins that
 * ties a place to its code. Rows are made from their index by combining short lists, so the data
 * comes out the same on each load. Competitors take their place from the values of origins, and
 * the list route turns a code back into that same text, so both sides must share this table.
 */
import type { CompetingProduct, IndustryInfoItem } from '@/api/modules/farmerServices'
import { name, phone, pick, roughen, rows } from '../../data/sample'
import { picture } from '../../pictures/address'

const supplies = [
  ['紫茎禾芷鲜菜', '蔬菜', 'sprout', '6.8', 'yuanKg'],
  ['大棚番茄', '蔬菜', 'tomato', '5.2', 'yuanKg'],
  ['柠檬', '水果', 'lemon', '9600', 'yuanTon'],
  ['高山绿茶', '茶叶', 'tea', '12', 'millionYuanTon'],
  ['新碾香米', '粮油', 'rice', '8.6', 'yuanKg'],
  ['禾芷酱菜', '加工品', 'jar', '15.5', 'yuanKg'],
] as const

const places = [
  ['380100', '云岚省澄溪市鹤源区白鹭镇'],
  ['380100', '云岚省澄溪市梅溪县石桥镇'],
  ['380200', '云岚省临岚市望江区'],
  ['390100', '江澜省南澜市稻香县'],
] as const

/**
 * Ids start at 12301 and grow with the index; row 6, for example, has id 12307 and a stock of 12 +
 * 6 * 3 = 30.
 */
export const industryItems: IndustryInfoItem[] = rows(23, (index) => {
  const [title, category, kind, price, priceUnit] = pick(supplies, index)
  // Halving the index gives two neighbouring offers the same place, so rows 2 and 3 both take the
  // second entry.
  const [cityCode, address] = pick(places, Math.floor(index / 2))
  return {
    id: String(12301 + index),
    title: `${title}${pick(['大量供应', '产地直发', '基地现采'], index)}`,
    category,
    address,
    cityCode,
    contactName: name(index + 1),
    contactPhone: phone(index + 130),
    price,
    priceUnit,
    stock: String(12 + index * 3),
    stockUnit: 'ton',
    yield: String(30 + index * 5),
    yieldUnit: pick(['tonMonth', 'tonYear'], index),
    images: rows(3, (n) => picture(kind, `industry-${index}-${n}`)),
    introduction: `${title}，支持看样订货，量大从优，可开承诺达标合格证。`,
  }
})

// Row 6 gets numbers where its neighbours hold strings, and nulls for pictures and introduction,
// so readers of an offer have to cope with both forms.
roughen(industryItems[6], { price: 6.8, stock: 30, contactPhone: 13901012345, images: null, introduction: null })

/** Places of origin by the codes of province and city. */
export const origins: Partial<Record<string, string>> = {
  383801: '云岚省澄溪市',
  383802: '云岚省临岚市',
  393901: '江澜省南澜市',
}

/** Each with its brand, its kind, its pack, what one holds, and its form where that matters. */
const competing = [
  ['禾芷净菜', '山野鲜', '鲜食', '500g*12袋', '500g', ''],
  ['禾芷酱菜', '青禾优选', '加工品', '250g*20瓶', '250g', ''],
  ['禾芷冻干粉', '田家味', '冲调品', '30条/盒', '150g', '粉剂'],
  ['禾芷即食汤', '云上蔬', '冲调品', '10杯/箱', '180g', ''],
] as const

export const competitors: CompetingProduct[] = rows(14, (index) => {
  // Tuples are read by position, so a column added to the list above must keep this order.
  const [productName, brand, type, packingSpecification, netContent, dosageForm] = pick(competing, index)
  return {
    id: String(12401 + index),
    productName,
    brand,
    place: pick(Object.values(origins), index)!,
    type,
    packingSpecification,
    netContent,
    dosageForm,
    introduce:
      type === '鲜食'
        ? '当日采收，清洗切配后冷藏保存，适合家庭和餐饮渠道。'
        : '选用当季原料加工，常温保存，开盖或开袋后尽快食用。',
  }
})
