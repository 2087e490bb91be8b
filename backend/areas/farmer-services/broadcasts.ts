/*
 * Makes up the broadcasts and the subscriptions that exist from the start. A short list of texts
 * is gone through repeatedly until there are 36 broadcasts, and repeats differ in id, cover, date
 * and counts. The category of a text decides its source and whether contact details follow it.
 */
import type { BroadcastItem } from '@/api/modules/farmerServices'
import { pick, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

type Category = 'announcement' | 'workHighlights' | 'policy' | 'information'

const contact = '<ul><li>联系电话：0380-8652000</li><li>办公时间：工作日 8:30-17:30</li></ul>'

/**
 * The third value is the kind of picture for the cover. The text is put into HTML as it stands, so
 * tags in it take effect.
 */
const items: [Category, title: string, picture: string, text: string][] = [
  [
    'announcement',
    '关于做好低温冰冻天气农业生产防范工作的通知',
    'greenhouse',
    '未来三天夜间气温低于5℃。请各村提醒种植户<strong>加固大棚、加盖薄膜</strong>，沟里的水今天排完。',
  ],
  [
    'announcement',
    '禾芷种苗补贴申领今日开始，截止本月底',
    'sprout',
    '每亩补贴200元。请带身份证和种苗发票，到所在镇（街道）便民服务中心办理。',
  ],
  [
    'announcement',
    '白鹭镇农机免费检修服务进村时间表',
    'tractor',
    '周一下塘村，周三柳岸村，周五月湾村。上午九点起在村文化礼堂前检修，只收零件费。',
  ],
  [
    'announcement',
    '病虫害预警：本周蚜虫进入高发期',
    'aphids',
    '每株超过十头就该防治。先剪掉卷叶，傍晚喷药，采收前七天停用。',
  ],
  [
    'workHighlights',
    '三十支农技小分队下沉田头送技术',
    'people',
    '一个月走了212个村，现场解答1400多个问题，发放种植手册6000本。',
  ],
  [
    'workHighlights',
    '共富流动车间带动八百名妇女就业',
    'building',
    '把来料加工送到家门口，最远的车间离村口也只有十分钟路，人均每月增收1800元。',
  ],
  ['workHighlights', '全市秸秆综合利用率达到96%', 'field', '秸秆还田、做饲料、育菌菇，三条路子让田头不再冒烟。'],
  [
    'policy',
    '关于支持禾芷产业链延伸的若干意见',
    'document',
    '新建加工线和冷库的企业，按设备投入的两成补助，单个项目不超过50万元。',
  ],
  [
    'policy',
    '农村宅基地审批服务指南（修订）',
    'document',
    '申请先交村民小组讨论，再由镇（街道）二十个工作日内答复，全程不收费。',
  ],
  [
    'policy',
    '乡村振兴青年创业扶持办法',
    'document',
    '45周岁以下回乡创业，可申请三年免息贷款30万元，并免费使用创业园场地一年。',
  ],
  [
    'information',
    '江澜省农博会本周开幕，澄溪馆人气旺',
    'market',
    '开幕首日，澄溪馆接待两万多人次，禾芷净菜下午三点就卖完了。',
  ],
  ['information', '专家谈叶菜稳产保供', 'vegetable', '分批播种、错开上市，棚里白天通风两小时，叶菜就能一茬接一茬。'],
  [
    'information',
    '禾芷新吃法：三道家常菜上榜',
    'jar',
    '清炒、凉拌、炖豆腐，读者投票选出最爱的三种做法。秘诀都是少放油、快出锅。',
  ],
]

/** What the broadcast station pushes. */
export const broadcasts: (BroadcastItem & { category: Category })[] = rows(36, (index) => {
  // There are 13 texts, so index 13 starts over with the first one, under the id 12014.
  const [category, title, kind, text] = pick(items, index)
  // Notices and policies get the contact list below their text; the other two categories end with
  // the text.
  const isOfficial = category === 'announcement' || category === 'policy'
  const body = `<p>${text}</p>${isOfficial ? contact : ''}`
  // Several fields carry the same value under different names: the title three times, the body
  // twice and the count twice. They have to be changed together. Counts stay between 80 and 979:
  // index 12 gives 80 + 876 = 956, and index 13 wraps round to 80 + 49 = 129.
  return {
    id: String(12001 + index),
    category,
    title,
    name: title,
    brief: title,
    cover: picture(kind, `broadcast-${index}`),
    multiLabel: pick([['通知', '农业生产'], ['服务', '惠农', '本地'], ['预警']], index),
    moduleName: pick(['产业资讯', '惠农政策', '平台公告'], index),
    moduleId: '1674961511291658241',
    classificationId: '',
    createTime: daysAgo(index),
    updateTime: daysAgo(index).slice(0, 10),
    previewCount: 80 + ((index * 73) % 900),
    readNum: 80 + ((index * 73) % 900),
    richText: body,
    content: body,
    source: category === 'policy' ? '澄溪市人民政府' : pick(['澄溪日报', '市农业农村局'], index),
    publishName: '澄溪市农业农村局',
    publishTime: daysAgo(index),
  }
})

/**
 * One row for each pair of module and member, nine in all. The module names are not the broadcast
 * categories above.
 */
export const subscriptions = ['education', 'marketPrice', 'meteorological'].flatMap((module) =>
  ['101', '102', '106'].map((createBy) => ({ module, createBy })),
)
