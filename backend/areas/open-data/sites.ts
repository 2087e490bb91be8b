/*
 * Makes sample questions about whether a field suits a crop, and takes new ones. Fields are drawn
 * around sample places, and most questions already have one of `answers`. Those without a `result`
 * are still open, and the review answers them with the first entry.
 */
import type { SiteSuitabilityQuery, suitabilityApi } from '@/uni_modules/app-show/pages/suitability/api'
import type { Area } from '../../call'
import { cropTypes } from '../../data/crops'
import { owner, pick, placeNear, rows } from '../../data/sample'
import { add, page } from '../../operations'
import { daysAgo } from '../../time'

/** A field with five corners, some eighty metres across. */
function fieldNear(index: number) {
  const { lat, lon } = placeNear(index)
  return {
    points: rows(5, (corner) => {
      // Corners lie 72 degrees apart at distances from 0.0003 to 0.00048 degrees, which makes the
      // outline uneven. For index 0, corner 1 has 3 % 4 = 3 and so the largest distance.
      const [angle, size] = [(corner * 2 * Math.PI) / 5, 0.0003 + ((index + corner * 3) % 4) * 0.00006]
      return {
        lat: Number((Number(lat) + size * Math.sin(angle)).toFixed(6)),
        lng: Number((Number(lon) + size * Math.cos(angle)).toFixed(6)),
      }
    }),
  }
}

/**
 * The first entry is also the reply to open questions, so the order matters.
 */
export const answers = [
  {
    result: '适宜',
    describes: '土层深厚，pH值6.2，有机质含量较高，坡度小于8度，灌溉水源距地块约300米。建议起垄种植，注意雨季排水。',
  },
  {
    result: '较适宜',
    describes: '积温和降水满足生长需要，但土壤偏酸（pH值5.1）。建议整地时每亩施用生石灰75公斤，并增施有机肥。',
  },
  { result: '不适宜', describes: '地块部分位于永久基本农田和饮用水源保护区内，不得新建养殖或改种多年生作物。' },
]

/**
 * The first three stay without an answer, since spreading `false` adds nothing. Indexes 1, 5, 9
 * and so on have two fields.
 */
export const siteQueries: (SiteSuitabilityQuery & { createBy?: string })[] = rows(39, (index) => ({
  id: String(8701 + index),
  createBy: owner(index),
  uid: owner(index),
  type: pick(cropTypes, index).cropType,
  place: rows(index % 4 === 1 ? 2 : 1, (part) => fieldNear(index + part)),
  createTime: daysAgo(index * 2, '14:20:00'),
  ...(index > 2 && pick(answers, index + Math.floor(index / 3))),
}))

export const sites: Area<typeof suitabilityApi> = {
  'POST sjfw/cxSjfwSiteSuitability-api/add': add(siteQueries, (_, { me }) => ({ uid: me.id })),
  'GET sjfw/cxSjfwSiteSuitability-api/list': page(siteQueries, {
    mine: true,
    // Whose questions are answered is for the token to say.
    others: ['uid'],
  }),
}
