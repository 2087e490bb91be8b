/*
 * Supplies the sample institutions of the finance area, the banners that lead to them and to
 * products, and the requests of institutions that want to join. A short list of head offices feeds
 * both the slim organizations, which products and records refer to, and the fuller institutions
 * with their branches. Everything is built once, when the module loads. The review rules later
 * change entries and put newly passed institutions at the head of the list.
 */
import type { FinanceBanner, FinanceInstitution } from '@/uni_modules/zv-digitalfinance/api'
import { phone, pick, placeNear, rows } from '../../data/sample'
import type { Row } from '../../operations'
import { people } from '../../people'
import { picture } from '../../pictures/address'

/**
 * The order counts: loans, guarantees and records take positions 0 and 1 as banks, and insurances
 * take 2 and 4 as insurers.
 */
const known = [
  [
    '20001',
    '澄溪农村商业银行',
    '金融机构',
    '扎根澄溪五十年，全市设有42个网点，为种植户和合作社提供随借随还的信用贷款。',
  ],
  ['20002', '云岚村镇银行', '金融机构', '专注小额农户贷款，客户经理上门服务，最快当天放款。'],
  ['20003', '江澜农业保险公司', '保险机构', '承办水稻、茶叶、禾芷等二十余个政策性农业保险险种。'],
  ['20004', '云岚农业融资担保公司', '担保机构', '政府出资的政策性农业担保机构，为无抵押的新型经营主体增信。'],
  ['20005', '云岚财产保险公司', '保险机构', ''],
] as const

/** Their head offices: two banks, an insurer, a guarantor and another insurer. */
export const organizations: { id: string; name: string }[] = known.map(([id, name]) => ({ id, name }))

export const institutions: FinanceInstitution[] = rows(13, (index) => {
  const [id, name, typeName, text] = pick(known, index)
  // Counts the full rounds through the five head offices: indexes 0 to 4 give 0, 5 to 9 give 1 and
  // 10 to 12 give 2. Round 0 keeps the plain name and id; each later round adds 100 to the id, so
  // no branch collides with a head office.
  const branch = Math.floor(index / known.length)
  const { address, lat, lon } = placeNear(index * 3)
  // Some fields are left empty on purpose of the index: no logo at 5 and 11, coordinates of 0 at 3
  // and 8 although the address stays, no album at 3, 7 and 11. An empty text also keeps the
  // introduction empty instead of wrapping it in paragraphs.
  return {
    id: String(Number(id) + branch * 100),
    name: branch ? `${name}第${branch}营业部` : name,
    logo: index % 6 === 5 ? '' : picture('emblem', id, name.slice(0, 2)),
    typeName,
    address,
    latitude: index % 5 === 3 ? 0 : Number(lat),
    longitude: index % 5 === 3 ? 0 : Number(lon),
    contact: pick(['服务大厅', '惠农专柜', '客户服务部'], index),
    phone: phone(index + 40),
    level: pick(['AAA级', '', 'AA级'], index),
    introduce: text && `<p>${text}</p><p>欢迎到网点咨询，也可以在线申请。</p>`,
    photoAlbum:
      index % 4 === 3 ? '' : rows(3, (n) => picture(pick(['building', 'people', 'field'], n), `${id}-${n}`)).join(),
  }
})

/**
 * Each target must be an id that exists: 20xxx is an institution, 21xxx a loan, 22xxx an insurance
 * and 23xxx a guarantee. Module '0' has no target and turns isJump off.
 */
export const banners: (FinanceBanner & Row & { position: string })[] = [
  ['1', '惠农金融|助力丰收', '4', '21001'],
  ['1', '政银担|免抵押，财政贴息', '3', '23001'],
  ['1', '金融知识|送到田间地头', '0', ''],
  ['2', '无抵押也能贷|政策性农业担保', '3', '23002'],
  ['3', '线上申请|最快当天放款', '4', '21002'],
  ['3', '农商银行|服务三农五十年', '6', '20001'],
  ['4', '种植有保障|政府补贴七成保费', '5', '22001'],
  ['5', '就近服务|十余家金融机构', '6', '20002'],
].map(([position, text, jumpModule, jumpTarget], index) => ({
  id: String(24001 + index),
  position,
  url: picture('banner', `finance-${index}`, text),
  isJump: jumpModule === '0' ? '0' : '1',
  jumpModule,
  jumpTarget,
}))

interface Entry extends Row {
  status: string
  /**
   * Set on passing; the review builds it from the last six characters of the entry's id.
   */
  userName?: string
  /** What was sent; those of the sample are known otherwise, or not at all. */
  institution?: FinanceInstitution
}

/** Institutions that have asked to join, by the member who asked. */
export const entries: Entry[] = [
  { id: '25001', createBy: people[2].id, status: 'PASS', userName: 'qingheyouxuan' },
  { id: '25002', createBy: people[3].id, status: 'NOPASS' },
  { id: '25003', createBy: people[4].id, status: 'AUDIT' },
  { id: '25004', createBy: people[11].id, status: 'FREEZE' },
]
