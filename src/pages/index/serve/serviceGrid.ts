import { homeList, isOutside } from '@/components/home/homeList'

const PHONE_LOGIN = 1

const exchanges = ['产业交流', '打工桥']

/** The services that the serve tab offers, by the kind of the last login. */
export function serviceGrid(userRole: unknown, isHw: boolean) {
  const last = userRole === PHONE_LOGIN ? homeList.slice(29) : homeList.slice(28)
  const offered = [...homeList.slice(0, 19), ...last]
  return isHw ? offered.filter((entry) => !isOutside(entry) && !exchanges.includes(entry.label)) : offered
}
