import { computed, type MaybeRefOrGetter, ref, type Ref, toValue } from 'vue'
import { showToast } from '@/platform/feedback'
import { openLocation as openMap } from '@/platform/location'
import { onLoad, usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'

type Degrees = number | string | null

interface Options {
  /** Back-end path of the record; after a change the screen calls `getDetail`. */
  detailUrl: MaybeRefOrGetter<string>
  /** The query key of the record's id; "id" serves where it is missing. */
  idAlias?: string
  /** Work that follows the arrival of a record. */
  getAfter?: () => unknown
}

/** A screen that shows one record, found by the id in its query. */
export function detailMixin<Detail extends object>({ detailUrl, idAlias = 'id', getAfter }: Options) {
  const { query: onLoadOptions } = usePage()
  const detailId = onLoadOptions[idAlias] || onLoadOptions.id
  const detail = ref({}) as Ref<Partial<Detail>>
  const place = computed(() => detail.value as { lat?: Degrees; lon?: Degrees })
  const marker = computed(() => [{ id: 0, latitude: place.value.lat, longitude: place.value.lon }])
  let newest = 0

  async function getDetail() {
    const question = ++newest
    const reply = await $http.get<Detail>(toValue(detailUrl), { [idAlias]: detailId }).catch(() => undefined)
    if (!reply || question !== newest) return
    detail.value = reply.result ?? {}
    await getAfter?.()
  }

  function openLocation(lat: Degrees = place.value.lat ?? null, lon: Degrees = place.value.lon ?? null) {
    const [latitude, longitude] = [lat, lon].map((degrees) => parseFloat(String(degrees))) as [number, number]
    if (Number.isNaN(latitude + longitude)) return $toast.showError('暂无地址')
    openMap({ latitude, longitude })
  }

  onLoad(() => {
    // An opener without an id may have written its absence as text.
    if (detailId && !['undefined', 'null'].includes(detailId)) return getDetail()
    showToast({ title: '暂无详情', icon: 'error', duration: 1000 })
  })

  return { detail, detailId, onLoadOptions, marker, getDetail, openLocation }
}
