/*
 * Builds three sample resources, each a titled set of values, and offers them for paging, reading
 * and editing. Small helpers make one value per kind of input field, and all of them go through
 * `valueOf`, which numbers the values from a shared counter. Ids therefore depend on the order in
 * which the nested calls run when the module loads.
 */
import type { gatherApi, StaticDataItem, StaticResource, StaticValue } from '@/uni_modules/zv-gather/api'
import type { Area } from '../../call'
import { edit, page, queryById } from '../../operations'
import { daysAgo } from '../../time'

type Entry = [title: string, value: string, suffix?: string]

/**
 * Raised before use, so the first value is 9101. Arguments are evaluated before the call around
 * them, so the three values inside the first group get 9104 to 9106 and the group itself 9107.
 */
let lastId = 9100
const valueOf = (inputComponent: string, [title, value, suffix]: Entry): StaticValue => ({
  id: String(++lastId),
  title,
  value,
  inputComponent,
  configuration: { suffix },
})

const text = (...entry: Entry) => valueOf('INPUT', entry)
const day = (...entry: Entry) => valueOf('DATEPICKER', entry)
const longText = (...entry: Entry) => valueOf('TEXTAREA', entry)
/**
 * Starts as an ordinary text value to get an id and the common fields. Its own value stays empty,
 * as the content is in `collection`.
 */
const group = (title: string, collection: StaticValue[]): StaticDataItem => ({
  ...text(title, ''),
  isCollectionData: true,
  collection,
})

/** Places with a district and a figure each. */
function listOf(title: string, figure: string, suffix: string, entries: [area: string, name: string, value: string][]) {
  // The keys must match those of the rows below, since a column finds its cell by key.
  const columns = [
    { key: 'area', title: '所在地区', inputComponent: 'AreaLinkage' },
    { key: 'name', title: '名称', inputComponent: 'INPUT' },
    { key: 'value', title: figure, inputComponent: 'INPUT', configuration: { suffix } },
  ]
  const rows = entries.map(([area, name, value]) => ({ area, name, value }))
  // The rows are stored as JSON text because a value is always text. The new `configuration`
  // replaces the one from `valueOf`, so the unit sits on the figure's column.
  return {
    ...valueOf('StaticList', [title, JSON.stringify(rows)]),
    configuration: { staticListColSchemas: columns },
  }
}

/**
 * `satisfies` checks the tuples without widening them. Ids start at 9001, and each further
 * resource is 25 days older: 40, 65 and 90 days.
 */
const resources: StaticResource[] = (
  [
    [
      '禾芷产业概况',
      '首页大屏“产业概况”栏目读取的数据',
      [
        text('种植总面积', '12.6', '万亩'),
        text('年产值', '18.4', '亿元'),
        day('数据截止日期', '2025-12-31'),
        group('加工能力', [
          text('加工企业', '37', '家'),
          text('年加工量', '24.3', '万吨'),
          day('统计日期', '2025-11-30'),
        ]),
        listOf('核心产区', '种植面积', '亩', [
          ['380102', '鹤源万亩示范区', '10800'],
          ['380121', '梅溪山地种植带', '6450'],
          ['999999', '已撤并产区', '320'],
        ]),
        longText(
          '产业简介',
          '澄溪市是紫茎禾芷主产区，已形成育苗、种植、加工和销售一体的产业链。\n产品销往全国二十多个省市。',
        ),
      ],
    ],
    [
      '冷链仓储设施',
      '农产品流通专题 & 调度看板共用',
      [
        text('冷库总库容', '8.2', '万立方米'),
        listOf('冷库名单', '库容', '立方米', [
          ['380103', '禾塘农产品冷链中心', '26000'],
          ['380181', '松坪果蔬保鲜库', '9800'],
        ]),
      ],
    ],
    ['惠农热线', '各服务页面底部的联系方式', [text('热线号码', '12316'), text('服务时间', '8:30-17:30')]],
  ] satisfies [string, string, StaticDataItem[]][]
).map(([title, remark, staticDataItems], index) => ({
  id: String(9001 + index),
  title,
  remark,
  dataType: 'STATIC',
  createTime: daysAgo(40 + index * 25, '10:12:00'),
  staticDataItems,
}))

export const dataResources: Area<typeof gatherApi> = {
  'GET module/default/data-resource/admin/data-resource/page': page(resources, { search: ['title'] }),
  'GET module/default/data-resource/nl/read/getResource': queryById(resources),
  'PUT module/default/data-resource/admin/STATIC/edit': edit(resources),
}
