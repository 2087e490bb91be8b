import { isId } from '@/components/describe'
import { tapLock } from '@/mixins/tapLock'
import { $dialog, $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { type DataAsset, shenongDataApi } from './api'

export const isCollected = ({ collectionStatus }: DataAsset) => String(collectionStatus) === '1'
export const collectionText = (asset: DataAsset) => (isCollected(asset) ? '已归集' : '未归集')
export const subscribeText = ({ isSubscribe }: DataAsset) => (isSubscribe ? '取消订阅' : '订阅')
export const applyText = ({ isApply }: DataAsset) => (isApply ? '查看接口信息' : '申请')

/** Where the user gets on with an asset's data. */
export const applyPage = ({ isApply }: DataAsset) => (isApply ? 'apiInfo' : 'apply')

/** The path answers a page, which may hold other assets too. */
export async function findAsset(id: string | undefined) {
  if (!isId(id)) return undefined
  const { result } = await $http.get(shenongDataApi.dataServiceDetail, { id })
  return recordsIn(result).find((asset) => String(asset.id) === id)
}

/** Subscribes to an asset or ends it, once the user has agreed. */
export function subscribing(done: (asset: DataAsset) => unknown) {
  const { locked } = tapLock()
  const toggle = locked(async (asset: DataAsset) => {
    const text = `${subscribeText(asset)}成功`
    // The path only turns a subscription round: what a lost answer or another phone has changed already stays.
    const present = await findAsset(String(asset.id))
    if (!present || !present.isSubscribe === !asset.isSubscribe) {
      await $http.get(shenongDataApi.dataServiceSubscribe, { id: asset.id })
    }
    void done(asset)
    setTimeout(() => $toast.showToast(text), 500)
  })
  return (asset: DataAsset) =>
    $dialog.showTwoBtnDialog(`确认${subscribeText(asset)}吗?`, ({ confirm }) => {
      if (confirm) void toggle(asset)
    })
}

/** A long name of a field breaks between its words. */
export const inWords = (name: unknown) => String(name ?? '').replace(/_/g, '_\u200b')
