import type { BroadcastItem } from '@/uni_modules/app-vavavor/api'
import { pick, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

type Category = 'announcement' | 'workHighlights' | 'policy' | 'information'

const body = (text: string) =>
  `<p>${text}</p><p>请各镇（街道）、村和相关经营主体<strong>认真落实</strong>，遇到问题及时联系澄溪市农业农村局。</p>
<ul><li>联系电话：0380-8652000</li><li>办公时间：工作日 8:30-17:30</li></ul>`

const items: [Category, string, string][] = [
  ['announcement', '关于做好低温冰冻天气农业生产防范工作的通知', 'greenhouse'],
  ['announcement', '禾芷种苗补贴申领今日开始，截止本月底', 'sprout'],
  ['announcement', '白鹭镇农机免费检修服务进村时间表', 'tractor'],
  ['announcement', '病虫害预警：本周蚜虫进入高发期', 'pest'],
  ['workHighlights', '三十支农技小分队下沉田头送技术', 'people'],
  ['workHighlights', '共富流动车间带动八百名妇女就业', 'building'],
  ['workHighlights', '全市秸秆综合利用率达到96%', 'field'],
  ['policy', '关于支持禾芷产业链延伸的若干意见', 'document'],
  ['policy', '农村宅基地审批服务指南（修订）', 'document'],
  ['policy', '乡村振兴青年创业扶持办法', 'document'],
  ['information', '江澜省农博会本周开幕，澄溪馆人气旺', 'market'],
  ['information', '专家谈冬季叶菜稳产保供', 'vegetable'],
  ['information', '禾芷新吃法：三道家常菜上榜', 'jar'],
]

/** What the broadcast station pushes. */
export const broadcasts: (BroadcastItem & { category: Category })[] = rows(36, (index) => {
  const [category, title, kind] = pick(items, index)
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
    richText: body(title),
    content: body(title),
    source: pick(['澄溪市人民政府', '澄溪日报', '市农业农村局'], index),
    publishName: '澄溪市农业农村局',
    publishTime: daysAgo(index),
  }
})

export const subscriptions = ['education', 'marketPrice', 'meteorological'].flatMap((module) =>
  ['101', '102', '106'].map((createBy) => ({ module, createBy })),
)
