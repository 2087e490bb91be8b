/*
 * Holds the sample catalogue of data assets, with who has subscribed to or applied for them. Short
 * tuples in `entries` become stored assets through `assetOf`, which takes ids and contacts from
 * the position. The columns of an asset are not stored: `itemsOf` derives them from its name, and
 * `fieldsOf` wraps the same columns in the shape of an interface's answer, so both descriptions
 * agree.
 */
import type { DataAsset, DataAssetApplication, DataAssetField, DataAssetItem } from '@/uni_modules/zv-shenongdata/api'
import { name as personName, phone, pick } from '../../data/sample'

/**
 * The ids run from '1' to '6' and are what `domain` refers to in the entries, so the order of the
 * names matters.
 */
export const domains = ['种植业', '畜牧业', '渔业', '农产品质量', '农村经济', '气象水文'].map((type, index) => ({
  id: String(index + 1),
  type,
}))

/**
 * The three omitted fields are left to the answer: the domain's name is looked up, and the two
 * flags depend on who asks.
 */
type Stored = Omit<DataAsset, 'domain_dictText' | 'isApply' | 'isSubscribe'>

type Entry = [
  name: string,
  domain: number,
  unit: string,
  updateFreq: string,
  remark?: string,
  collectionStatus?: string,
]

/**
 * The contact and address are stored as JSON text, and just for assets whose status is '1'. Index
 * 3, asset 8604, is the exception: it is connected but has an empty text, so readers must not
 * parse the field unchecked.
 */
const assetOf = ([name, domain, unit, updateFreq, remark, collectionStatus]: Entry, index: number): Stored => ({
  id: String(8601 + index),
  name,
  domain: String(domain),
  unit_dictText: unit,
  updateFreq_dictText: updateFreq,
  remark,
  collectionStatus,
  dataSourceInfo:
    collectionStatus === '1' && index !== 3
      ? JSON.stringify({
          linkman: personName(index + 4),
          phone: phone(index + 4),
          url: `https://data.chengxi.example/openapi/v1/${8601 + index}`,
          apiDoc: `https://data.chengxi.example/docs/${8601 + index}`,
        })
      : '',
})

const farming = '澄溪市农业农村局'
const quality = '澄溪市农产品质量安全中心'

/**
 * New entries belong at the end, because ids count up from 8601 by position and the lists of
 * subscriptions and applications name them.
 */
const entries: Entry[] = [
  ['禾芷种植面积分乡镇统计', 1, farming, '每年', '各乡镇紫茎禾芷的种植面积、产量与产值，按年汇总。', '1'],
  ['农药经营门店基本信息', 1, farming, '每月', '持证农药经营门店的名称、地址、许可证号和有效期。', '1'],
  ['农产品抽检结果', 4, quality, '每周', '市级例行抽检的样品、检测项目与判定结论。', '1'],
  ['耕地地力等级', 1, farming, '每三年', undefined, '1'],
  ['自动气象站逐小时观测', 6, '澄溪市气象局', '每小时', '全市自动气象站的气温、降水、风速和湿度。', '1'],
  ['规模养殖场备案信息', 2, farming, '每季度', '备案养殖场的畜种、设计规模与粪污处理方式。', '2'],
  ['水产养殖尾水监测', 3, '澄溪市生态环境局', '每月', '重点养殖塘尾水的总氮、总磷与高锰酸盐指数。', '2'],
  ['村集体经济收入台账', 5, farming, '每年', '各村经营性收入与分红情况，正在与乡镇核对口径。', undefined],
  ['水库实时水位', 6, '澄溪市水利局', '每小时', '大中型水库的水位、库容与出入库流量。', '1'],
  ['绿色食品认证名录', 4, quality, '每月', '有效期内的绿色食品、有机农产品及地理标志产品。', '1'],
  ['农机购置补贴发放', 5, farming, '每月', '', '2'],
  ['病虫害监测点周报', 1, '澄溪市植保站', '每周', '各监测点的虫口密度、发生面积和防治建议。', '1'],
]

export const assets = entries.map(assetOf)

/**
 * One row per person and asset; the pair is what identifies it, as there is no id.
 */
interface Own {
  assetId: string
  createBy: string
}

/** Which sample people have subscribed to what, and applied for what. */
export const subscriptions: Own[] = ['101', '102', '106'].flatMap((createBy) =>
  ['8602', '8606', '8609'].map((assetId) => ({ assetId, createBy })),
)
/**
 * These three assets all have status '1', which an application requires. 8609 is among the
 * subscriptions too, so it shows both flags at once.
 */
export const dataApplications: (Own & Partial<DataAssetApplication>)[] = ['101', '102', '106'].flatMap((createBy) =>
  ['8601', '8604', '8609'].map((assetId) => ({ assetId, createBy })),
)

/** What the interface of an asset answers. */
export const fieldsOf = ({ name }: Pick<Stored, 'name'>): DataAssetField[] => [
  { name: 'code', originName: '状态码', type: 'Integer' },
  { name: 'message', originName: '提示信息', type: 'String' },
  {
    name: 'data',
    originName: name,
    type: 'Array',
    checked: true,
    children: itemsOf({ name }).map(({ enName, zhName, dataType }) => ({
      name: enName,
      originName: zhName,
      type: dataType === 'varchar' ? 'String' : 'Number',
    })),
  },
  {
    name: 'page',
    originName: '分页',
    type: 'Object',
    children: [
      { name: 'pageNo', originName: '页码', type: 'Integer' },
      { name: 'total', originName: '总条数', type: 'Integer' },
    ],
  },
]

const columns: [zhName: string, enName: string, dataType: string, dataLenght?: string][] = [
  ['所属乡镇', 'town_name', 'varchar', '64'],
  ['统计时间', 'stat_time', 'varchar', '19'],
  ['数值', 'stat_value', 'decimal', '12,2'],
  ['计量单位', 'unit', 'varchar', '16'],
  ['备注', 'remark', 'varchar'],
]

/**
 * The length of the name sets how many columns follow the key: seven characters give 3 + 7 % 3 =
 * 4, so five items in all. The same name therefore always has the same columns.
 */
export const itemsOf = ({ name }: Pick<Stored, 'name'>): DataAssetItem[] => [
  { zhName: '编号', enName: 'id', dataType: 'varchar', dataLenght: '32', isPrimary: '是', isNull: '否' },
  ...columns.slice(0, 3 + (name.length % 3)).map(([zhName, enName, dataType, dataLenght], index) => ({
    zhName,
    enName,
    dataType,
    dataLenght,
    isPrimary: '否',
    isNull: pick(['否', '是'], index),
  })),
]
