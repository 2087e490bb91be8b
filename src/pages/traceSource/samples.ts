import type { ScanCodeResult } from '@/api/modules/traceBatches'
import { pictureOf } from '@/api/traceConfig'

/** What the older screens say of every code. */
export const antiFakeSample = {
  number: '20230618000217',
  notice:
    '本标识为澄溪市食用农产品承诺达标合格证。开具者对其销售的食用农产品质量安全负责，并承诺不使用禁用农药，常规农药残留不超标。',
  firstQuery: { time: '2023.06.20 10:32', address: '云岚省澄溪市鹤源区', vender: '鹤源禾芷技术股份有限公司' },
  reportNumber: 'F20230618',
  detection: { cjTime: '2023/6/18', qfTime: '2023/6/19', yp: '禾芷' },
  organiser: '澄溪市农业农村局',
  monitoredBy: '澄溪市农产品质量检测中心',
}

export const originSample =
  '紫茎禾芷生长在澄溪市海拔三百米以上的山间坡地，这里四季分明、雨量充沛，昼夜温差大。鲜品茎秆紫红、脆嫩多汁，清甜中带着芷香；干品色泽油润，泡发后仍有嚼劲。'

/** The code that the result tabs show, whichever was scanned. */
export const model: ScanCodeResult = {
  goods: {
    url: pictureOf('bunch'),
    shipin: pictureOf('report'),
    hashCode: '7C1E04B95D2F8A63E07B41D95A3C82F',
    goodsPhotos: [{ photoUrl: pictureOf('bunch') }, { photoUrl: pictureOf('report') }],
    goodsWorkRecords: [
      { name: '品种介绍', content: '紫茎一号，茎秆紫红，口感脆嫩，耐寒性强。' },
      { name: '种植周期', content: '二月育苗，四月定植，六月采收，全程约95天。' },
      { name: '种植基地', content: '澄溪市白鹭镇标准化基地，海拔320米。' },
    ],
  },
  farmDataRecords: [],
}

const districts = ['鹤源区', '禾塘区', '梅溪县']

/** Where and when a code was scanned; not every place is known. */
export const scanSample = [
  '2023-06-20 10:32:15',
  '2023-06-21 18:05:42',
  '2023-06-24 09:11:03',
  '2023-06-27 20:46:30',
  '2023-07-02 12:20:57',
  '2023-07-08 16:38:21',
  '2023-07-15 08:54:09',
  '2023-07-23 19:27:44',
].map((createTime, index) => ({ createTime, address: index === 5 ? '' : `云岚省澄溪市${districts[index % 3]}` }))
