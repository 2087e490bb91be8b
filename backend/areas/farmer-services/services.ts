/*
 * Builds the sample local services and the applications made for them. Services come first,
 * because an application copies its service's category, contact, pictures and price through
 * serviceFields instead of looking them up later. The same function serves real applications, so
 * sample and new ones have the same shape. Offers and stages are picked by index, which fixes who
 * owns what and how far it has got.
 */
import type { LifeService, ServiceApplication } from '@/api/modules/farmerServices'
import { publisherOf } from '../../data/publishers'
import { owner, pick, placeNear, roughen, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { dateIn, daysAgo } from '../../time'

interface Owned {
  createBy: string
}

const offers = [
  ['家政服务', '住家保姆、月嫂、老人陪护，持证上岗', '160元/天', 'house'],
  ['保洁服务', '家庭深度保洁、玻璃清洗，自带工具', '45元/小时', 'house'],
  ['水电维修', '水管漏水、电路跳闸，城区半小时上门', '50元起', 'tools'],
  ['门锁服务', '更换锁芯、安装智能门锁', '80元起', 'tools'],
  ['门锁服务', '24小时上门开锁，公安备案', '100元', 'tools'],
  ['农贸市场', '镇中心农贸市场，每日凌晨四点开市', '免费入场', 'market'],
  ['物流网点', '乡村物流驿站，代收代寄，冷链可约', '5元起', 'truck'],
  ['商家网点', '农资便民店，种子化肥送到田头', '面议', 'shop'],
] as const

/**
 * Rows 0 to 17 are offered and 18 to 25 are not. The applications below draw on the first 18, so
 * that number has to change in both places.
 */
export const lifeServices: (LifeService & Owned)[] = rows(26, (index) => {
  const [category, introduction, price, kind] = pick(offers, index)
  const isOffered = index < 18
  // Each member has one that is offered, and those that are no more.
  const { createBy, name, phone } = publisherOf(index, isOffered && index > 2 ? undefined : owner(index))
  return {
    id: String(9701 + index),
    ...placeNear(index),
    contactName: name,
    contactPhone: phone,
    category,
    introduction,
    price,
    images: rows((index % 3) + 1, (n) => picture(kind, `${category}-${index}-${n}`)),
    createTime: daysAgo(index),
    upStatus: isOffered ? 'upIng' : pick(['cancelDown', 'endDown', 'platformDown', 'applyWait'] as const, index),
    createBy,
  }
})

// Has to run before the applications are built, since they copy these values: application 16 takes
// service (16 * 7 + 2) % 18 = 6 and with it the numeric price and the nulls.
roughen(lifeServices[6], {
  contactName: '澄溪市禾塘区柳渡镇农村便民综合服务中心渡头村服务点',
  price: 80,
  images: null,
  introduction: null,
})

/** An application carries what its service said when it was made. */
export const serviceFields = (service: LifeService) => ({
  serviceId: service.id,
  serviceCategory: service.category,
  serviceContactName: service.contactName,
  serviceContactPhone: service.contactPhone,
  serviceImages: service.images,
  serviceIntroduction: service.introduction,
  servicePrice: service.price,
})

/** What may have become of an application, and in how many days from now its work starts. */
const stages = [
  [3, { status: 'applyOk', acceptStatus: 'wait' }],
  [-1, { status: 'inService', acceptStatus: 'accept' }],
  [-9, { status: 'serviceEnd', acceptStatus: 'accept' }],
  [-4, { status: 'revoke', acceptStatus: 'wait' }],
  [6, { status: 'applyWait', acceptStatus: 'wait' }],
  [2, { status: 'refuse', acceptStatus: 'refuse' }],
] as const

export const serviceApplications: (ServiceApplication & Owned)[] = rows(24, (index) => {
  // Three applications in a row share a stage, so rows 0 to 2 have the first and rows 3 to 5 the
  // second. A start of -1 gives work that began yesterday and ends tomorrow, which agrees with its
  // state of being in service.
  const [days, stage] = pick(stages, Math.floor(index / 3))
  const { createBy, name, phone } = publisherOf(index, owner(index))
  // The service's fields carry a prefix, so the applicant's own name, phone and place can stand
  // beside them without overwriting any.
  return {
    id: String(9801 + index),
    // Never one's own.
    ...serviceFields(lifeServices[(index * 7 + 2) % 18]),
    ...placeNear(index + 30),
    name,
    phone,
    startTime: dateIn(days),
    endTime: dateIn(days + 2),
    ...stage,
    createBy,
  }
})
