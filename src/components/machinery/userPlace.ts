import { computed, shallowRef } from 'vue'
import { type AskList, askPaged } from '@/components/list/askList'
import type { Position } from '@/platform/location'
import { around, everywhere } from './records'

/** Lists around the user wait for his place; where nobody knows it they ask without. */
export function userPlace(locate: () => Promise<Position | undefined>) {
  const place = shallowRef<Position | 'unknown'>()
  const isUnknown = computed(() => place.value === 'unknown')

  async function find() {
    place.value = (await locate()) ?? 'unknown'
  }

  /** Nobody can say what is near an unknown place: it is sought once more, and a list that has found it starts over. */
  const ask: AskList = async (url, query, quiet) => {
    const isNear = query.startDistance !== everywhere.startDistance || query.endDistance !== everywhere.endDistance
    if (!isUnknown.value || !isNear) return askPaged()(url, query, quiet)
    await find()
    return { records: [] }
  }

  const list = computed(() => {
    if (!place.value) return { awaits: '正在获取当前位置…' }
    return { ask, queryParam: place.value === 'unknown' ? { dimension: '', longitude: '' } : around(place.value) }
  })

  void find()
  return { list, isUnknown }
}
