/*
 * Holds a board of produce offered and wanted, and lets callers add to it, page through it and
 * open one entry. The three handlers work on the one `offers` array, so what is published shows up
 * in the later reads.
 */
import type { changongApi, SupplyDemandItem } from '@/uni_modules/zv-changong/api'
import type { Area, Call } from '../../call'
import { name, phone, pick, placeNear, rows } from '../../data/sample'
import { addOnce, page, queryById } from '../../operations'
import { picture } from '../../pictures/address'
import { newId } from '../../store'

/** With the usual price of what is offered in one piece, and what is wanted of it. */
const produce: [name: string, picture: string, price: number, piece: string, wanted: string][] = [
  ['紫茎禾芷', 'bunch', 34, '五公斤/箱', '3吨/月'],
  ['小青菜', 'vegetable', 26, '五公斤/筐', '5吨/月'],
  ['番茄', 'tomato', 42, '五公斤/箱', '4吨/月'],
  ['柠檬', 'lemon', 48, '五公斤/箱', '2吨/月'],
  ['茄子', 'aubergine', 31, '五公斤/箱', '2吨/月'],
  ['高山茶', 'tea', 88, '250克/罐', '60罐/月'],
  ['新米', 'rice', 45, '五公斤/袋', '6吨/月'],
]

/**
 * Even rows offer and odd rows seek, at three less. Row 0 costs 34 + 0, shown as `34.5`, with an
 * old price of `40`; row 1 costs 26 + 1 - 3 = 24, shown as `24.5`. Old prices fall on multiples of
 * six, which are even, so no wanted entry has one. Rows 8, 17 and 26 go without a picture.
 */
const offers: SupplyDemandItem[] = rows(31, (index) => {
  const isOffer = index % 2 === 0
  const { address, lat, lon } = placeNear(index)
  const [produceName, kind, usual, piece, wanted] = pick(produce, index)
  const price = usual + (index % 4) - (isOffer ? 0 : 3)
  return {
    id: String(8901 + index),
    type: isOffer ? 'supply' : 'need',
    name: produceName,
    price: `${price}.5`,
    spec: isOffer ? `${piece}，次日达` : `${piece}，${wanted}`,
    linkman: name(index),
    phone: phone(index + 300),
    manageType: isOffer ? pick(['企业', '合作社', '种植园区', '种植大户'], index) : undefined,
    address,
    latitude: Number(lat),
    longitude: Number(lon),
    image: index % 9 === 8 ? '' : rows((index % 2) + 1, (n) => picture(kind, `offer-${index}-${n}`)).join(),
    oldPrice: index % 6 === 0 ? `${price + 6}` : undefined,
  }
})

/** The board is open to everybody, signed in or not. */
function publish(offer: SupplyDemandItem, call: Call) {
  // The new id is written after the spread, so an id sent by the caller is overridden.
  addOnce(offers, call, () => ({ ...offer, id: newId() }))
}

export default {
  'POST farm/cxFarmProductSupply-api/add': publish,
  'GET farm/cxFarmProductSupply-api/page': page(offers),
  'GET farm/cxFarmProductSupply-api/queryDetailById': queryById(offers),
} satisfies Area<typeof changongApi>
