import { type Floor, floorApi } from '@/api/modules/floor'
import { type Answer, answerTo } from '@/mixins/answer'
import { fromJson } from '@/platform/address'
import { codeOnDemand, fetchCode } from '@/platform/code'
import { startWaiting } from '@/platform/feedback'
import { $http, type RequestOptions } from '@/utils/http'

/** The floors in the text that a page carries; nothing when it can't be read. */
export function readFloors(content: string | undefined) {
  const list = fromJson<{ list?: Floor[] }>(content)?.list
  return Array.isArray(list) ? list.filter(Boolean) : undefined
}

const floorList = () => import('./floor-list.vue')

/** Draws the floors; the page around them shows before. */
export const loadFloorList = () => fetchCode(floorList)

/** The same for whoever waits, also once more. */
const ready = codeOnDemand(floorList)

/** The page that the back end keeps for a position. */
export function floorPage(positionId: () => string | undefined, options?: RequestOptions) {
  const page: Answer<{ title?: string; list: Floor[] }> = answerTo(async () => {
    const question = { positionId: positionId() }
    const shown = startWaiting()
    try {
      const answer = $http.get(floorApi.getFloorList, question, null, {
        showLoading: false,
        ...options,
      })
      const [{ result }] = await Promise.all([answer, ready()])
      return { title: result?.title, list: readFloors(result?.content) ?? page.value?.list ?? [] }
    } finally {
      shown()
    }
  })
  return page
}
