/*
 * Builds the sample channels, categories and articles when the module loads. `titles` lists what
 * each channel holds, and `newsItem` turns a title and its position into a complete article, so
 * that dates, figures, covers and tags vary but stay the same in relation to each other. Posts of
 * the exchange and two articles with fixed ids are added after that. Then single articles are
 * changed by their place in the array, and the sort comes last because it moves those places.
 */
import type { NewsCategory, NewsDetail, NewsModule, NewsTag } from '@/api/modules/news'
import { owner, pick, roughen, rows } from '../../data/sample'
import { pdf, picture, sampleVideo } from '../../pictures/address'
import { daysAgo } from '../../time'
import { announcement, article, notice, posts } from './articles'

/**
 * Fills in the usual settings of a channel; `more` is spread last, so it can override any of them,
 * such as `supportOperation` for the price channel.
 */
const module = (id: string, name: string, style: NewsModule['style'], more: Partial<NewsModule> = {}): NewsModule => ({
  id,
  name,
  style,
  supportOperation: 'COLLECT,LIKE,SHARE,COMMENT',
  canPublishFrontend: false,
  isAttachPosition: true,
  canUploadFile: true,
  canLinkOther: true,
  coverMin: 0,
  coverMax: 9,
  ...more,
})

/**
 * The double braces are plain text at this point. They travel to the reader's side within
 * `customizeContent` and are not filled in here.
 */
const ownTemplate =
  '<div style="margin:12px 16px;padding:14px;border-radius:10px;background:#f1f7ee">' +
  '<b style="color:#22422f">{{title}}</b>' +
  '<p style="margin:6px 0 0;font-size:0.8em;color:#5a6661">{{formatTime}}　{{publisherName}}</p></div>'

/**
 * Module ids are kept as text because 19 digits are more than a JavaScript number holds exactly.
 * This one decides three things: which posts an author sees without `passed`, where the content
 * comes from, and which module the sample posts join.
 */
export const exchangeModule = '1628999051112296450'
export const trainingModule = '1603998733001662466'

/** A short tune, drawn by `tune.ts`. */
const sampleAudio = '/api/static/audio/田间广播.wav'

/** The news channels; between them they use every way of drawing a list. */
export const newsModules = [
  module('1674961511291658241', '产业资讯', { id: 1 }),
  module('1674962745641771009', '病虫害技术', { id: 2 }),
  module('1674963116640542721', '价格行情', { id: 3 }, { supportOperation: 'COLLECT,SHARE' }),
  module('1674963378209923074', '供给结构', { id: 4 }),
  module('1674963587430195202', '政策法规', { id: 5 }),
  module('1496370779755597826', '平台公告', { id: 1, type: 'CUSTOMIZE', customizeContent: ownTemplate }),
  module(exchangeModule, '产业交流', { id: 1 }, { canPublishFrontend: true }),
  module('1600456723009282049', '惠农政策', { id: 1 }),
  module('1602561186169987074', '项目公示', { id: 4 }),
  module(trainingModule, '教育培训', { id: 1 }, { canPublishFrontend: true }),
  module('1602491326987608065', '品牌信息发布', { id: 1 }, { canPublishFrontend: true }),
]

/**
 * Channels without an entry have no categories, and their articles get a blank category id and
 * name.
 */
const categoryNames: Record<string, string[]> = {
  '1674961511291658241': ['本地动态', '市场观察', '种植技术'],
  [trainingModule]: ['种植课堂', '农机操作', '电商直播', '食品安全'],
  '1600456723009282049': ['补贴', '保险', '用地'],
  '1602491326987608065': ['授权公示', '品牌活动'],
}

/**
 * Each channel has a block of ten ids, so the third name of the second channel gets 2201 + 10 + 2
 * = 2213. An eleventh name in one channel would run into the ids of the next.
 */
export const newsCategories: (NewsCategory & { moduleId: string })[] = Object.entries(categoryNames).flatMap(
  ([moduleId, names], group) => names.map((name, index) => ({ id: String(2201 + group * 10 + index), name, moduleId })),
)

const tag = (id: string, name: string, textColor: string, bgColor: string): NewsTag => ({
  id,
  name,
  textColor,
  bgColor,
  borderColor: textColor,
})

const tags = [
  tag('1', '置顶', '#b3261e', '#fdecea'),
  tag('2', '技术', '#1c6b43', '#e8f5ec'),
  tag('3', '本地', '#1657b8', '#e8f0fd'),
  tag('4', '政策', '#8a4b00', '#fff3e0'),
]

const policies = ['1674963587430195202', '1600456723009282049', '1602561186169987074']

/**
 * Posts of the exchange are looked up by title, so their titles must be keys of `posts`; another
 * title would give undefined. The remaining channels have their text generated from the title, as
 * an announcement, a notice or an article.
 */
function contentOf(moduleId: string, title: string, kind: string) {
  if (moduleId === exchangeModule) return posts[title]
  if (moduleId === '1496370779755597826') return announcement(title)
  return policies.includes(moduleId) ? notice(title) : article(title, kind)
}

/** The articles of each module, and what their pictures show in turn. */
const titles: [moduleId: string, kinds: string[], titles: string[]][] = [
  [
    '1674961511291658241',
    [
      'bunch',
      'sprout',
      'field',
      'truck',
      'greenhouse',
      'market',
      'drone',
      'people',
      'building',
      'sprout',
      'field',
      'people',
    ],
    [
      '紫茎禾芷喜获丰收 白鹭镇首批鲜菜今日发往全国',
      '澄溪禾芷入选全国名特优新农产品名录',
      '三千亩标准化基地建成投用 亩均增收两千元',
      '冷链专列开通 禾芷24小时直达沿海城市',
      '云岭育苗基地年产种苗突破两亿株',
      '产销对接会签约1.8亿元 十二家采购商现场下单',
      '无人机飞防全覆盖 绿色防控面积再创新高',
      '青年返乡种菜记：从写字楼到智慧大棚',
      '禾芷深加工产业园动工 明年十月投产',
      '市农科所发布紫茎二号新品种',
      '田间管理现场会在竹坞镇召开',
      '合作社抱团发展 小农户接上大市场',
    ],
  ],
  [
    '1674962745641771009',
    ['caterpillar', 'blight', 'caterpillar', 'field', 'ladybird', 'greenhouse'],
    [
      '二化螟越冬代防治要点',
      '霜霉病早期识别：三看叶背',
      '小菜蛾性诱剂安装图解',
      '根腐病高发期 这样管水最有效',
      '蚜虫天敌瓢虫的田间释放技术',
      '大棚灰霉病综合防治方案',
    ],
  ],
  [
    '1674963116640542721',
    ['market', 'basket', 'truck', 'bunch', 'vegetable'],
    [
      '本周禾芷批发均价每公斤6.8元 环比上涨4%',
      '本月蔬菜价格走势分析',
      '临岚市场禾芷日均到货量创新高',
      '产地收购价持稳 优质优价明显',
      '连日阴雨 叶菜价格或小幅上行',
    ],
  ],
  [
    '1674963378209923074',
    ['field'],
    [
      '全市禾芷上市进度过半 云岭产区接棒供应',
      '错峰种植让供应期延长四十天',
      '设施禾芷占比提升至四成',
      '外销占比67% 沿海城市需求旺盛',
    ],
  ],
  [
    '1674963587430195202',
    ['document'],
    [
      '澄溪市禾芷产业高质量发展三年行动方案',
      '农产品质量安全法解读：承诺达标合格证怎么开',
      '设施农业用地管理办法（试行）',
      '农业机械购置补贴实施细则',
      '区域公用品牌使用管理规定',
      '农药包装废弃物回收处理办法',
      '耕地地力保护补贴发放公告',
    ],
  ],
  [
    '1496370779755597826',
    ['building'],
    ['平台新增语音找服务功能', '关于开展主体信息核对的通知', '周末客服值班安排', '溯源码申请流程优化说明'],
  ],
  [
    '1600456723009282049',
    ['document'],
    [
      '禾芷种植保险保费财政补贴七成',
      '新型经营主体贴息贷款申报开始',
      '高素质农民培育补助标准公布',
      '冷藏保鲜设施建设补贴申报指南',
    ],
  ],
  [
    '1602561186169987074',
    ['building'],
    ['标准化基地建设项目拟立项名单公示', '冷链物流提升工程中标结果公示', '农机购置补贴第三批受益名单公示'],
  ],
  [
    trainingModule,
    ['greenhouse', 'drone', 'people', 'basket', 'bottle', 'house'],
    [
      '禾芷育苗全流程公开课',
      '植保无人机入门：从起飞到喷洒',
      '农产品直播间搭建十讲',
      '采后预冷与分级包装',
      '农药安全使用与间隔期',
      '家庭农场记账一学就会',
    ],
  ],
  [
    '1602491326987608065',
    ['building', 'market', 'bag', 'shop'],
    ['第五批区域公用品牌授权企业名单', '禾芷品牌亮相江澜省农博会', '规范使用品牌标识倡议书', '品牌形象店落户南澜市'],
  ],
]

/** The guarantees that an article on policies recommends. */
const guarantees = (...ids: string[]): Pick<NewsDetail, 'link'> => ({
  link: ids.map((innerLinkId) => ({
    innerLinkType: 'SnxmglPolicyGuaranteePlatformProductOption',
    innerLinkId,
    templateId: '1',
  })),
})

/**
 * `status` and `isShow` together decide whether an article is public, and `createBy` tells who may
 * open it regardless.
 */
interface News extends NewsDetail {
  moduleName: string
  createBy: string
  status: 'wait' | 'pass' | 'refuse'
  isShow: boolean
}

/**
 * Goes by position to the first three articles of the first channel: one with everything attached,
 * one with a place alone and one with a single file.
 */
const extras: Partial<NewsDetail>[] = [
  {
    multimedia: [
      { name: '基地航拍', suffix: 'mp4', downloadUrl: sampleVideo },
      { name: '田间广播：田间管理要点.wav', suffix: 'wav', downloadUrl: sampleAudio },
    ],
    lng: 120.012,
    lat: 30.006,
    addressName: '澄溪市白鹭镇标准化基地',
    files: [
      { name: '种植技术手册.pdf', downloadUrl: pdf('种植技术手册，一、选地整地，二、育苗移栽，三、水肥管理') },
      { name: '首批发车现场照片.svg', downloadUrl: picture('truck', 'departure', '首批发车') },
      { name: '白鹭镇标准化基地生产全过程航拍记录（完整版）.mp4', downloadUrl: sampleVideo },
    ],
  },
  { lng: 120.012, lat: 30.006, addressName: '澄溪市白鹭镇标准化基地' },
  { files: [{ name: '种植技术手册.svg', downloadUrl: picture('document', 'handbook', '种植技术手册') }] },
]

/**
 * The place in each list is the article's index within its channel. Beyond the end the lookup
 * gives undefined, and spreading that adds nothing.
 */
const byModule: Record<string, Partial<NewsDetail>[]> = {
  '1674961511291658241': extras,
  '1600456723009282049': [guarantees('23001'), guarantees('23002', '23003')],
}

/**
 * `index` drives all the variation, so the same arguments give the same article apart from its
 * dates, which count back from today.
 */
function newsItem(id: string, moduleId: string, title: string, kind: string, index: number): News {
  // The blank entry keeps the list from being empty for channels without categories.
  const category = pick(
    [...newsCategories.filter((category) => category.moduleId === moduleId), { id: '', name: '' }],
    index,
  )
  // Index 3 is dated six days back at 08:30. Index 0 is dated today, when 08:30 could still lie
  // ahead, so it gets ten past midnight.
  const made = index ? daysAgo(index * 2, '08:30:00') : daysAgo(0, '00:10:00')
  // Covers are joined by commas, one to three of them: index 5 gives 5 % 3 + 1 = 3, while 4 and 10
  // have none. The figures wrap around, so index 7 has 120 + 2597 % 2400 = 317 reads. The extras
  // are spread last and win over the fields above.
  return {
    id,
    moduleId,
    moduleName: newsModules.find((module) => module.id === moduleId)!.name,
    classificationId: category.id,
    classificationName: category.name,
    title,
    content: contentOf(moduleId, title, kind),
    cover: index % 6 === 4 ? '' : rows((index % 3) + 1, (n) => picture(kind, `${id}-${n}`)).join(),
    publishTime: made,
    createTime: made,
    publisherName: pick(['澄溪市农业农村局', '市植保站', '澄溪农广校', ''], index),
    uid: '113',
    readNum: 120 + ((index * 371) % 2400),
    likeNum: (index * 17) % 90,
    collectNum: (index * 5) % 30,
    shareNum: (index * 3) % 12,
    tags: index % 3 === 2 ? [] : [pick(tags, index)],
    createBy: '113',
    status: 'pass',
    isShow: true,
    ...byModule[moduleId]?.[index],
  }
}

/**
 * Ids come from the position of channel and title: the first title of the second channel is 10001
 * + 100 = 10101. Links elsewhere name these ids, so putting a channel in between shifts their
 * targets. For the 18 exchange posts the status changes every three posts: 6 to 8 wait, 12 to 14
 * are refused and the others have passed.
 */
const news: News[] = [
  ...titles.flatMap(([moduleId, kinds, list], group) =>
    list.map((title, index) =>
      newsItem(String(10001 + group * 100 + index), moduleId, title, pick(kinds, index), index),
    ),
  ),
  ...rows(18, (index) => ({
    ...newsItem(String(11501 + index), exchangeModule, pick(Object.keys(posts), index), 'vegetable', index),
    publisherName: pick(['晓芸', '鹤源老沈', '白鹭镇老王'], index),
    uid: owner(index),
    createBy: owner(index),
    status: pick(['pass', 'pass', 'wait', 'pass', 'refuse', 'pass'] as const, Math.floor(index / 3)),
  })),
  newsItem('1610668334666063873', '1674963116640542721', '禾芷品牌价格曲线解读', 'market', 8),
  newsItem('1610671606604865537', '1674961511291658241', '市场同类产品对比分析', 'jar', 14),
]

// Positions still follow `titles` here, so this is article 10001. The links lead to the second
// article of its own channel and to the first ones of the second and fifth channels.
news[0].link = [
  { innerLinkType: 'NewsLinkOption_SINGLE', innerLinkId: '10002', templateId: '1' },
  { innerLinkType: 'NewsLinkOption_SINGLE', innerLinkId: '10101', templateId: '3' },
  { innerLinkType: 'NewsLinkOption_SINGLE', innerLinkId: '10401', templateId: '4' },
]

// Gives the twelfth article, 10012, extreme values to show: a very long publisher, a huge number
// of reads and null instead of a list of tags. Its old creation time sends it to the end of the
// sorted list.
roughen(news[11], {
  publisherName: '云岚省澄溪市农业农村局乡村产业发展与农产品质量安全监督管理科',
  publishTime: '2019-03-05 08:40:00',
  createTime: '2019-03-05 08:30:00',
  readNum: 1280000,
  tags: null,
})

// Newest first. The times are written from year down to second, so comparing them as text gives
// their order in time. Articles with equal times, such as the first of each channel, keep the
// order they had.
news.sort((a, b) => b.createTime.localeCompare(a.createTime))

export { news }
