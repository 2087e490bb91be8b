import type { changongApi, SupplyDemandItem } from '../../../src/uni_modules/zv-changong/api'
import type { Area, Call } from '../../call'
import { name, phone, pick, placeNear, rows } from '../../data/sample'
import { page, queryById } from '../../operations'
import { picture } from '../../pictures/address'
import { newId } from '../../store'

const produce: [name: string, picture: string][] = [
  ['紫茎禾芷', 'bunch'],
  ['小青菜', 'vegetable'],
  ['番茄', 'tomato'],
  ['蜜橘', 'orange'],
  ['草莓', 'fruit'],
  ['高山茶', 'tea'],
  ['新米', 'rice'],
]

const offers: SupplyDemandItem[] = rows(31, (index) => {
  const isOffer = index % 2 === 0
  const { address, lat, lon } = placeNear(index)
  const [produceName, kind] = pick(produce, index)
  return {
    id: String(8901 + index),
    type: isOffer ? 'supply' : 'need',
    name: produceName,
    price: `${(isOffer ? 3 : 2) + (index % 8)}.5`,
    spec: isOffer ? '五公斤/箱，次日达' : `${(index % 6) + 2}吨/月`,
    linkman: name(index),
    phone: phone(index + 300),
    manageType: isOffer ? pick(['企业', '合作社', '种植园区', '种植大户'], index) : undefined,
    address,
    latitude: Number(lat),
    longitude: Number(lon),
    image: index % 9 === 8 ? '' : rows((index % 2) + 1, (n) => picture(kind, `offer-${index}-${n}`)).join(),
    oldPrice: index % 6 === 0 ? `${5 + (index % 8)}` : undefined,
  }
})

/** The board is open to everybody, signed in or not. */
function publish(offer: SupplyDemandItem, { rows }: Call) {
  rows(offers).unshift({ ...offer, id: newId() })
}

export default {
  'POST farm/cxFarmProductSupply-api/add': publish,
  'GET farm/cxFarmProductSupply-api/page': page(offers),
  'GET farm/cxFarmProductSupply-api/queryDetailById': queryById(offers),
} satisfies Area<typeof changongApi>
