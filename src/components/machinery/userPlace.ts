import { computed, shallowRef } from 'vue'
import type { Position } from '@/platform/location'
import { around } from './records'

/** Lists around the user wait for his place; where nobody knows it they ask without. */
export function userPlace(question: Promise<Position | undefined>) {
  const place = shallowRef<Position | 'unknown'>()
  void question.then((position) => (place.value = position ?? 'unknown'))
  const isUnknown = computed(() => place.value === 'unknown')
  const list = computed(() => {
    if (!place.value) return { awaits: '正在获取当前位置…' }
    return { queryParam: place.value === 'unknown' ? { dimension: '', longitude: '' } : around(place.value) }
  })
  return { list, isUnknown }
}
