import { computed, type MaybeRefOrGetter, toValue } from 'vue'
import type { Path } from '@/api/path'
import { isId, tellNoRecord } from '@/components/detail/findRecord'
import { openLocation as openMap } from '@/platform/location'
import { onLoad, usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { answerTo } from './answer'

type Degrees = number | string | null

interface Options<Detail> {
  /** Back-end path of the record; after a change the screen calls `getDetail`. */
  detailUrl: MaybeRefOrGetter<Path<Detail>>
  httpMethod?: 'get' | 'post'
  /** The query key of the record's id; "id" serves where it is missing. */
  idAlias?: string
  /** Work that follows the arrival of a record. */
  getAfter?: (record: Detail) => unknown
}

/** While a page is set up: the one record that it shows, found by the id in its query. */
export function detailMixin<Detail extends object>({
  detailUrl,
  httpMethod = 'get',
  idAlias = 'id',
  getAfter,
}: Options<Detail>) {
  const { query: onLoadOptions } = usePage()
  const detailId = onLoadOptions[idAlias] || onLoadOptions.id

  const detail = answerTo(async () => {
    if (!isId(detailId)) return void tellNoRecord()
    const { result } = await $http[httpMethod](toValue(detailUrl), { [idAlias]: detailId })
    if (result) getAfter?.(result)
    return result
  })

  const place = computed(() => (detail.value ?? {}) as { lat?: Degrees; lon?: Degrees; address?: string })
  const marker = computed(() => [{ id: 0, latitude: place.value.lat, longitude: place.value.lon }])

  function openLocation() {
    const { lat, lon, address } = place.value
    const [latitude, longitude] = [lat, lon].map((degrees) => parseFloat(String(degrees))) as [number, number]
    if (Number.isNaN(latitude + longitude)) return $toast.showError('暂无地址')
    openMap({ latitude, longitude, name: address })
  }

  onLoad(detail.ask)

  return { detail, detailId, onLoadOptions, marker, getDetail: detail.ask, openLocation }
}
