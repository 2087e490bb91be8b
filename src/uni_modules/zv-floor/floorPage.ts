import { ref } from 'vue'
import { fromJson } from '@/platform/address'
import { $loading } from '@/utils/feedback'
import { $http, type RequestOptions } from '@/utils/http'
import { type Floor, floorApi, type FloorPage } from './api'

/** The floors in the text that a page carries; nothing when it can't be read. */
export function readFloors(content: string | undefined) {
  const list = fromJson<{ list?: Floor[] }>(content)?.list
  return Array.isArray(list) ? list.filter(Boolean) : undefined
}

/** The page that the back end keeps for a position. */
export function floorPage(options?: RequestOptions) {
  const list = ref<Floor[]>([])
  /** What stands in the place of floors that aren't there. */
  const notice = ref('')
  let shownPosition: string | undefined

  /** Answers the page's title, if this position is still the wanted one. */
  async function load(positionId?: string) {
    shownPosition = positionId
    notice.value = ''
    $loading.show()
    const reply = await $http
      .get<FloorPage>(floorApi.getFloorList, { positionId }, null, { showLoading: false, ...options })
      .catch(() => undefined)
    if (positionId !== shownPosition) return
    $loading.hide()
    notice.value = reply ? '暂无内容' : '加载失败'
    list.value = readFloors(reply?.result?.content) ?? list.value
    return reply?.result?.title
  }

  return { list, notice, load }
}
