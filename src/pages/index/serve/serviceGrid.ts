import { homeList, isOutside } from '@/components/home/homeList'

const PHONE_LOGIN = 1

const exchanges = ['产业交流', '打工桥']
const industrySearch = '/uni_modules/app-vavavor/pages/industry/search'

/** Only the grid of all services has these. */
const elsewhere = [
  '农村居民就业',
  '质量溯源',
  '产业主体',
  '禾芷种植',
  '禾芷价格',
  '禾芷销售',
  '产业监管',
  '惠农项目',
  '惠农金融',
]

/** The services that the serve tab offers, by the kind of the last login. */
export function serviceGrid(userRole: unknown, isHw: boolean) {
  const offered = homeList.filter(({ label }) => !elsewhere.includes(label))
  const known = userRole === PHONE_LOGIN ? offered.filter(({ url }) => url !== industrySearch) : offered
  return isHw ? known.filter((entry) => !isOutside(entry) && !exchanges.includes(entry.label)) : known
}
