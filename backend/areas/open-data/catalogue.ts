/*
 * Answers requests about data assets: listing, details, columns, a check of the interface,
 * subscribing and applying. `withOwn` is shared by the list and the details, so both carry the
 * same flags for the person asking. Subscriptions and applications are separate rows that `isOwn`
 * searches, and the asset itself never changes.
 */
import type { DataAsset, DataAssetApplication, shenongDataApi } from '@/uni_modules/zv-shenongdata/api'
import { type Area, type Call, Refusal } from '../../call'
import { addOnce, type Choice, find, nameIn, page, pageOf, queryById } from '../../operations'
import { assets, dataApplications, domains, fieldsOf, itemsOf, subscriptions } from './assets'

/**
 * With nobody signed in the id is undefined, which matches none of the sample rows, so both flags
 * are false.
 */
const isOwn = (own: typeof subscriptions, assetId: string, { person, rows }: Call) =>
  rows(own).some((one) => one.assetId === assetId && one.createBy === person?.id)

const withOwn = {
  search: ['name'],
  names: { domain: nameIn(domains, 'type') },
  more: ({ id }, call) => ({
    isSubscribe: isOwn(subscriptions, id, call),
    isApply: isOwn(dataApplications, id, call),
  }),
  // A flag that is missing lets everything through; with both set, an asset must be subscribed to
  // and applied for.
  where: ({ id }, { isMySub, isMyApply }, call) =>
    (!isMySub || isOwn(subscriptions, id, call)) && (!isMyApply || isOwn(dataApplications, id, call)),
  others: ['isMySub', 'isMyApply'],
} satisfies Choice<(typeof assets)[number], 'domain'>

export const catalogue: Area<typeof shenongDataApi> = {
  'GET dt/cxAsset-api/list': page(assets, withOwn),
  'GET dt/cxAsset-api/queryDetailById': (input, call) => pageOf([queryById(assets, withOwn)(input, call)], {}),
  'GET dt/cxAsset-api/queryCxDtAssetItemByMainId': ({ id }: DataAsset, { rows }) => itemsOf(find(rows(assets), id)),

  'PUT dt/cxAsset-api/verify': ({ id }: DataAsset, { rows }) => {
    const asset = find(rows(assets), id)
    if (asset.collectionStatus !== '1') throw new Refusal('数据接口尚未接入')
    return { method: 'GET', jsonFields: fieldsOf(asset) }
  },

  'GET dt/cxAsset-api/subscribe': ({ id }: DataAsset, { me, rows }) => {
    // Works as a switch: the first call adds the row, the next one takes it out again. The list is
    // changed in place.
    const own = rows(subscriptions)
    const place = own.findIndex((one) => one.assetId === id && one.createBy === me.id)
    if (place >= 0) own.splice(place, 1)
    else own.push({ assetId: find(rows(assets), id).id, createBy: me.id })
  },

  'POST dt/cxAsset-api/applyAsset': (input: DataAssetApplication, call) => {
    // Assets still being gathered are refused before anything is stored. `assetId` and `createBy`
    // come after the input, so values sent for them do not count.
    const { id, collectionStatus } = find(call.rows(assets), input.assetId)
    if (collectionStatus !== '1') throw new Refusal('资源归集中，暂不能申请')
    addOnce(dataApplications, call, () => ({ ...input, assetId: id, createBy: call.me.id }))
  },
}
