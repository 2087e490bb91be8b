/*
 * Builds the packages and labels of the brands, with stock for each combination of size and stuff,
 * and sample orders for every enterprise. The combinations are paired with `stocks` by position,
 * and each result is keyed by its two property ids. Orders name a material and a combination by
 * id, so ids, groups and stock have to be changed together.
 */
import type { MaterialApplication, MaterialItem } from '@/uni_modules/zv-publicbrand/api'
import { enterprises } from '../../data/producers'
import { pick } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

/**
 * The property ids form the keys of `priceData`, size first: small in kraft paper is `1,21`.
 * Putting the groups in another order would change every key.
 */
const groups = [
  {
    name: '规格',
    props: [
      { id: '1', name: '小号' },
      { id: '5', name: '中号' },
      { id: '11', name: '大号' },
    ],
  },
  {
    name: '材质',
    props: [
      { id: '21', name: '牛皮纸' },
      { id: '22', name: '覆膜卡纸' },
    ],
  },
]

/** Pieces in stock, combination by combination; one is sold out and one was never made. */
const stocks = [300, 40, 0, 1200, 25]

/**
 * Size varies slowest: 1,21 then 1,22, 5,21, 5,22, 11,21 and 11,22. With five entries in `stocks`,
 * the sixth pair gets no price entry at all, which differs from 5,21, whose entry exists with a
 * stock of 0.
 */
const combinations = groups[0].props.flatMap((size) => groups[1].props.map((stuff) => [size, stuff] as const))

const labelBrief = '不干胶材质，附品牌标志与溯源码位。'

/**
 * Each combination's id is the material's id plus its place from 1, so 8101 has 81011 with 300
 * pieces and 81012 with 40. `takeFromStock` searches by this id, not by the key. All materials
 * share the one `groups` array, so a change to it shows in each of them.
 */
export const materials: Omit<MaterialItem, 'applyNum'>[] = [
  { id: '8101', name: '禾芷区域品牌礼盒', brandId: '8301', type: '2', brief: '天地盖结构，附品牌标识与溯源码位。' },
  { id: '8102', name: '禾芷保鲜托盒', brandId: '8301', type: '2', brief: '食品级材料，可冷藏。' },
  { id: '8103', name: '禾芷手提袋', brandId: '8301', type: '2', brief: '承重五公斤，可重复使用。' },
  { id: '8201', name: '区域公用品牌标识', brandId: '8301', type: '1', brief: labelBrief },
  { id: '8202', name: '绿色食品标识', brandId: '8302', type: '1', brief: labelBrief },
  { id: '8203', name: '云岭茶芽礼盒', brandId: '8302', type: '2', brief: '天地盖结构，内衬防潮。' },
].map((material, index) => ({
  ...material,
  img: [0, 1]
    .map((n) =>
      material.type === '1'
        ? picture('emblem', `material-${index}-${n}`, material.name.slice(0, 2))
        : picture(pick(['bag', 'basket', 'bag'], index), `material-${index}-${n}`),
    )
    .join(),
  introduction: index === 5 ? '' : '<p>按品牌统一设计印制，每批次附检验报告。</p><p>申请通过后七个工作日内发放。</p>',
  propGroups: groups,
  priceData: Object.fromEntries(
    combinations.slice(0, stocks.length).map(([size, stuff], place) => [
      `${size.id},${stuff.id}`,
      {
        id: `${material.id}${place + 1}`,
        materialId: material.id,
        storage: stocks[place],
        img: picture('bag', `sku-${index}-${place}`),
        propName: `${size.name} ${stuff.name}`,
      },
    ]),
  ),
}))

/**
 * States run from `1`, waiting, through `2`, passed, to `3`, sent; `4` is refused. The dates added
 * below follow the state: the first order is made 30 days ago, passed 28 and sent 25, and a passed
 * order has no sending date. For 8103 each enterprise has a waiting order of 150 and a refused one
 * of 300, of which only the 150 counts as ordered.
 */
const issued = [
  { materialId: '8101', materialName: '禾芷区域品牌礼盒', type: '2', status: '3' },
  { materialId: '8102', materialName: '禾芷保鲜托盒', type: '2', status: '3' },
  { materialId: '8103', materialName: '禾芷手提袋', type: '2', status: '1' },
  { materialId: '8201', materialName: '区域公用品牌标识', type: '1', status: '3' },
  { materialId: '8202', materialName: '绿色食品标识', type: '1', status: '2' },
  { materialId: '8103', materialName: '禾芷手提袋', type: '2', status: '4' },
]

type StoredApplication = MaterialApplication & { type: string; subjectId: string }

/** The packages and labels that enterprises have applied for. */
export const materialApplications: StoredApplication[] = enterprises.flatMap(({ id: subjectId }) =>
  issued.map((application, index) => ({
    ...application,
    id: `${subjectId}${index + 1}`,
    subjectId,
    skuId: `${application.materialId}1`,
    skuId_dictText: '小号 牛皮纸',
    subjectName: '小号 牛皮纸',
    applyCount: 50 * (index + 1),
    img: picture('bag', `applied-${application.materialId}`),
    createTime: daysAgo(30 - index * 4),
    ...(['2', '3'].includes(application.status) && { passTime: daysAgo(28 - index * 4) }),
    ...(application.status === '3' && { sendTime: daysAgo(25 - index * 4) }),
    ...(application.status === '4' && { rejectTime: daysAgo(9), reason: '本季度手提袋额度已用完，请下季度再申请。' }),
  })),
)
