/*
 * Supplies the sample enterprises and farmers. One function derives an enterprise's pictures,
 * addresses and position from its id and kind, then lays the shared texts and its own over them.
 * Once the list is built, the last enterprise is roughened in place, so whoever reads the list
 * meets nulls in fields typed as text.
 */
import { picture } from '../pictures/address'
import { roughen } from './sample'

/** What the four kinds of enterprises show of themselves. */
const scenes = ['greenhouse', 'shop', 'truck', 'workshop']

/**
 * The kind must be '0' to '3', as it is the index into `scenes`, and the id must consist of
 * digits, as its remainders move the place: 2001 % 7 is 6 and 2001 % 5 is 1, which gives 120.066
 * and 30.009. The two spreads come last, so `more` wins over the shared texts.
 */
export const enterprise = (
  id: string,
  enterpriseName: string,
  bulkType: string,
  contacts: string,
  phone: string,
  address: string,
  natureBusiness: string,
  more: Partial<typeof subjectTexts> = {},
) => ({
  id,
  enterpriseName,
  bulkType,
  contacts,
  phone,
  enterpriseAddress: `云岚省澄溪市${address}`,
  address: `${address}产业园${id.slice(-1)}号`,
  natureBusiness,
  creditId: `91380100MA2K${id}XQ`,
  photo: picture('document', `licence-${id}`, '营业执照'),
  headPhoto: picture('emblem', id, enterpriseName.slice(0, 2)),
  headPortrait: picture(scenes[Number(bulkType)], id),
  enterprisePhoto: [scenes[Number(bulkType)], 'building', 'people'].map((kind) => picture(kind, id)).join(),
  honor: [1, 2].map((n) => picture('document', `honor-${id}-${n}`, '荣誉证书')).join(),
  credit: picture('document', `credit-${id}`, '信用等级证书'),
  authentication: picture('document', `auth-${id}`, '绿色食品认证'),
  longitude: 120 + (Number(id) % 7) * 0.011,
  latitude: 30 + (Number(id) % 5) * 0.009,
  ...subjectTexts,
  ...more,
})

/**
 * Stands above the list because `enterprise` reads it when called; further down, the first call
 * would fail at the start.
 */
const subjectTexts = { isSign: true, promiseType: '委托检测,自我检测', briefIntroduction: '' }

/** The enterprises, which are the traced subjects too. */
export const enterprises = [
  enterprise(
    '2001',
    '鹤源禾芷技术股份有限公司',
    '0',
    '沈鹤年',
    '13900000002',
    '鹤源区白鹭镇',
    '紫茎禾芷种苗繁育、种植与销售',
    {
      briefIntroduction:
        '公司扎根澄溪十八年，自有紫茎禾芷标准化基地1200亩，联结农户360户，建成从育苗、种植、采收到冷链的完整产业链，产品连续五年抽检合格。',
    },
  ),
  enterprise(
    '2002',
    '青禾优选电子商务有限公司',
    '1',
    '陆青禾',
    '13900000003',
    '鹤源区城北街道',
    '农产品线上销售、直播带货',
    {
      briefIntroduction: '澄溪本地农产品电商平台，帮助两百多家合作社把新鲜蔬果直送全国。',
    },
  ),
  enterprise('2003', '远舟冷链物流有限公司', '2', '程远舟', '13900000004', '禾塘区柳渡镇', '农产品冷藏运输与仓储', {
    briefIntroduction: '拥有冷藏车46辆、低温仓库8000平方米，全程温度可查。',
  }),
  enterprise('2004', '梅溪食品加工有限公司', '3', '何素梅', '13900000005', '梅溪县石桥镇', '禾芷酱菜、脱水蔬菜加工', {
    isSign: false,
    promiseType: '',
    briefIntroduction: '老字号酱菜作坊升级而来的现代加工企业，年加工鲜菜六千吨。',
  }),
  enterprise('2005', '竹坞方家生态农场', '0', '方秀兰', '13900000007', '鹤源区竹坞镇', '蔬菜、水果种植与采摘', {
    briefIntroduction: '家庭农场，坚持少药少肥，四季都有果蔬可采。',
  }),
  enterprise('2006', '青禾优选电子商务有限公司', '1', '陆青山', '13900000017', '梅溪县石桥镇', '农产品线上销售'),
]

// A branch may bear the name of its head office, and has hardly said anything about itself.
roughen(enterprises[5], {
  enterprisePhoto: null,
  honor: null,
  credit: null,
  authentication: null,
  briefIntroduction: null,
})

/**
 * Farmer 3002 has the name and phone of the contact of enterprise 2005. The unmarried one has
 * empty texts, not absent fields.
 */
export const farmers = [
  {
    id: '3001',
    farmerName: '王建国',
    phone: '13900000006',
    documentNumber: '380102197203152316',
    farmerAddress: '云岚省澄溪市鹤源区白鹭镇下塘村',
    address: '下塘村三组18号',
    maritalStatus: '已婚',
    wifeName: '李桂香',
    wifePhone: '13900000061',
    wifeNumber: '380102197408212326',
    headPhoto: picture('portrait', 'man-6'),
    headPortrait: picture('portrait', 'man-6'),
  },
  {
    id: '3002',
    farmerName: '方秀兰',
    phone: '13900000007',
    documentNumber: '380102198010063428',
    farmerAddress: '云岚省澄溪市鹤源区竹坞镇方家坞村',
    address: '方家坞村农场路2号',
    maritalStatus: '未婚',
    wifeName: '',
    wifePhone: '',
    wifeNumber: '',
    headPhoto: picture('portrait', 'woman-7'),
    headPortrait: picture('portrait', 'woman-7'),
  },
]

/**
 * Taken from the rows, so the type follows their fields.
 */
export type Farmer = (typeof farmers)[number]
