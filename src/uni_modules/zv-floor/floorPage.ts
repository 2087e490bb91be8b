import { ref } from 'vue'
import { fromJson } from '@/platform/address'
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
  const failed = ref(false)
  let shownPosition: string | undefined

  /** Answers the page's title, if this position is still the wanted one. */
  async function load(positionId?: string) {
    shownPosition = positionId
    failed.value = false
    try {
      const { result } = await $http.get<FloorPage>(floorApi.getFloorList, { positionId }, null, {
        showLoading: false,
        ...options,
      })
      if (positionId !== shownPosition) return
      list.value = readFloors(result?.content) ?? list.value
      return result?.title
    } catch {
      failed.value = positionId === shownPosition
    }
  }

  return { list, failed, load }
}
