/*
 * Describes the portal and mall pages as data: each page is a list of floors, and each floor holds
 * elements with pictures and click effects. Small builders at the top make the links, the elements
 * and then the floors, and the pages below are put together from them. Portal pages are looked up
 * by position and mall pages by id. Links between pages use the same position constants as the
 * lookup, which keeps both sides in step.
 */
import type { ClickEffect, Floor, FloorElement } from '@/api/modules/floor'
import { picture } from '../../pictures/address'

interface Page {
  title: string
  /**
   * The floors go out in this order, as JSON text, so they may hold only plain data.
   */
  list: Floor[]
}

/**
 * The margins are spread last and replace single defaults: { top: 0 } closes the gap of 12 above a
 * floor and leaves the other sides alone.
 */
const floor = (type: Floor['type'], floor_data: FloorElement[], margins: Partial<Floor> = {}): Floor => ({
  type,
  floor_data,
  left: 0,
  right: 0,
  top: 12,
  bottom: 0,
  ...margins,
})

/** A link code such as "KAV-提示-你好". */
const code = (...words: string[]): ClickEffect => ({ type: 'CUSTOM_PAGE', customPage: ['KAV', ...words].join('-') })

/**
 * Leads to something inside the portal: the type says what kind of target it is, and the id names
 * the one that is meant.
 */
const inner = (innerLinkType: string, innerLinkId: string): ClickEffect => ({
  type: 'INNER_LINK',
  innerLinkType,
  innerLinkId,
})

/**
 * The position must be a key of floorPages; for an unknown one the back end answers with an empty
 * page.
 */
const floorPage = (position: string) => inner('FloorLinkOption_SINGLE', position)

interface Tile {
  /**
   * Shown under the icon, and also the link code when no target is given. Renaming such a tile
   * therefore changes where it leads, unless the old code is passed as its target.
   */
  title: string
  /**
   * Names the drawing. The colour comes from the tile's place in its row, not from here, so moving
   * a tile changes its colour.
   */
  icon: string
  target: ClickEffect
}

/** A round icon with its name; the name alone makes its link code. */
const tile = (title: string, icon: string, target: ClickEffect = code(title)): Tile => ({ title, icon, target })

/** Reads the codes of the province alone; those of this app are scanned behind 溯源查询. */
const provincialCodes = tile('省级产品码', 'scan', code('扫码溯源'))

/** Rows of tiles whose colours take turns. */
const tiles = (...list: Tile[]) =>
  floor(
    'horizontal_list',
    list.map(({ title, icon, target }, index) => ({ title, img_url: picture('icon', icon, String(index)), ...target })),
    { top: 0 },
  )

/**
 * A slide carries its click effect directly on the element, unlike an image, which keeps it in a
 * zone. The caption becomes part of the picture, with a bar between its two lines.
 */
const slide = (seed: string, caption: string, target: ClickEffect): FloorElement => ({
  img_url: picture('banner', seed, caption),
  ...target,
})

/**
 * Measured as shares of the picture, so this zone covers all of it whatever its size.
 */
const whole = { leftPer: 0, topPer: 0, widthPer: 1, heightPer: 1 }

/**
 * The element as a whole is never clickable; a target is placed in a single zone over the full
 * picture instead. Without a target, zones stays undefined and drops out of the JSON.
 */
const image = (img_url: string, target?: ClickEffect): FloorElement => ({
  type: 'NOT_CLICK',
  img_url,
  zones: target && [{ ...target, zone: whole }],
})

/**
 * The text is drawn into the picture, so a heading with a target also gets the words that invite a
 * tap. '产业资讯' with a link becomes '产业资讯|查看全部 ›', while '溯源与品牌' without one stays as it is and
 * cannot be tapped.
 */
const heading = (text: string, target?: ClickEffect) =>
  floor('image', [image(picture('heading', 'plain', target ? `${text}|查看全部 ›` : text), target)], { top: 8 })

/** Panels and goods bring a rim of their own, narrower where two share a row: with it they stand in line with the rest. */
const sides = ({ length }: unknown[]) => (length > 1 ? { left: 13, right: 13 } : { left: 10, right: 10 })

/**
 * One panel fills the row and two share it, which also decides the side margins. The top margin is
 * the caller's: the home page gives 6 to the first row and 0 to the second, so that the two rows
 * stand close together.
 */
const panels = (top: number, ...list: [icon: string, caption: string, target: ClickEffect][]) =>
  floor(
    'image',
    list.map(([icon, caption, target]) => image(picture('panel', icon, caption), target)),
    { ...sides(list), top },
  )

/**
 * Each pair gives the id of an article and the template that lays it out. The same article may use
 * another template elsewhere: 10401 has '4' on the home page and '1' on the policy page. Only ids
 * are stored here, so the articles themselves must exist under them.
 */
const articles = (...list: [id: string, templateId: string][]) =>
  floor(
    'portrait_list',
    list.map(([id, templateId]) => ({ templateId, ...inner('NewsLinkOption_SINGLE', id) })),
    { top: 0 },
  )

/**
 * A floor without content of its own; the id alone tells the client which built-in part to show,
 * such as 'KAV-WEATHER'.
 */
const special = (specialId: string) => floor('special', [{ type: 'NOT_CLICK', specialId }])

/**
 * Names and positions are matched by order alone, so a new page needs its name and its number at
 * the same place in both lists. The numbers stay strings because they are too long for a
 * JavaScript number to hold exactly.
 */
const [allServices, quality, producers, planting, sales, policies] = [
  '1732590620037414999',
  '1588095047838834690',
  '1588068444480053249',
  '1588070904317714434',
  '1588080014425694210',
  '1603583509236916225',
]

/**
 * Served under three positions in floorPages, so a change here shows at all of them.
 */
const home: Page = {
  title: '紫茎禾芷',
  list: [
    floor('banner', [
      slide('harvest', '一株禾芷 富一方人|标准化基地首批鲜菜发往全国', inner('NewsLinkOption_SINGLE', '10001')),
      slide('trace', '扫一扫 知来处|全程记录上链，放心带回家', code('溯源查询')),
      slide('lesson', '田间课堂开讲啦|农技专家在线教你种好菜', code('教育培训')),
    ]),
    tiles(
      tile('溯源查询', 'qrcode'),
      tile('农机服务', 'tractor', code('农机')),
      tile('市场价格', 'chart-line'),
      tile('公共品牌', 'award'),
      tile('气象服务', 'cloud-rain'),
      tile('惠农金融', 'coin-yuan', code('数字金融')),
      tile('惠农项目', 'gift'),
      tile('教育培训', 'school'),
      tile('病虫害', 'bug'),
      tile('全部服务', 'apps', floorPage(allServices)),
    ),
    special('KAV-WEATHER'),
    special('KAV-broadcast'),
    panels(
      6,
      ['scan', '扫码溯源|看看它从哪来', code('溯源查询')],
      ['temperature', '智慧基地|温湿度随时看', code('物联网管控')],
    ),
    panels(
      0,
      ['microphone', '说句话找服务|语音导航', code('语音识别')],
      ['messages', '产业交流|问问老把式', code('产业交流')],
    ),
    heading('产业资讯', inner('NewsModuleLink_SINGLE', '1674961511291658241')),
    articles(['10001', '1'], ['10003', '1'], ['10102', '3'], ['10401', '4']),
  ],
}

/** The home page for large type: less, and the essential first. */
const elderHome: Page = {
  title: '紫茎禾芷关爱版',
  list: [
    floor('banner', [slide('care', '大字看得清|常用服务放在最前面', inner('NewsLinkOption_SINGLE', '10001'))]),
    tiles(
      tile('扫码溯源', 'scan', code('溯源查询')),
      tile('农机服务', 'tractor', code('农机')),
      tile('市场价格', 'chart-line'),
      tile('气象服务', 'cloud-rain'),
      tile('全部服务', 'apps', floorPage(allServices)),
    ),
    special('KAV-WEATHER'),
    special('KAV-broadcast'),
    panels(6, ['microphone', '说句话找服务|语音导航', code('语音识别')]),
    heading('产业资讯', inner('NewsModuleLink_SINGLE', '1674961511291658241')),
    articles(['10001', '1'], ['10401', '4']),
  ],
}

/** What anybody may use; regulators find their tools in their personal centre. */
const services: Page = {
  title: '全部服务',
  list: [
    heading('溯源与品牌'),
    tiles(
      tile('溯源查询', 'qrcode'),
      provincialCodes,
      tile('溯源录入', 'edit'),
      tile('溯源记录', 'history'),
      tile('溯源作业', 'clipboard-list'),
      tile('质量反馈', 'message-report', code('质量监管')),
      tile('公共品牌', 'award'),
    ),
    heading('生产与服务'),
    tiles(
      tile('农机', 'tractor'),
      tile('病虫害', 'bug'),
      tile('物联网管控', 'cpu'),
      tile('气象服务', 'cloud-rain'),
      tile('综合惠农', 'heart-handshake'),
      tile('禾芷种植', 'sprout', code('综合惠农服务', planting)),
      tile('数字金融', 'coin-yuan'),
      tile('惠农项目', 'gift'),
      tile('教育培训', 'school'),
      tile('市场价格', 'chart-line'),
      tile('产业交流', 'messages'),
      tile('语音识别', 'microphone'),
      tile('商城', 'shopping-cart'),
      tile('搜索', 'search'),
    ),
    heading('产业分析'),
    tiles(
      tile('销售布局', 'map-2'),
      tile('品牌优价', 'medal'),
      tile('生长模型', 'plant-2'),
      tile('企业经营', 'building-factory-2'),
      tile('产业扶持', 'heart'),
      tile('市场价格分析', 'chart-bar'),
      tile('乡镇适宜性', 'map-pin'),
      tile('种植决策', 'seedling'),
      tile('投资决策', 'chart-pie'),
      tile('禾芷种植选型', 'leaf'),
    ),
    heading('了解澄溪'),
    tiles(
      tile('产业资讯', 'news', inner('NewsModuleLink_SINGLE', '1496370779755597826')),
      tile('质量溯源', 'layout-list', floorPage(quality)),
      tile('基地风光', 'photo', {
        type: 'CUSTOM_PAGE',
        customPage: `KAV-三级页面-基地风光&${picture('greenhouse', 'third')}`,
      }),
    ),
  ],
}

/**
 * The frame shared by the pages on a single subject: a banner that cannot be tapped and bears the
 * title, one group of tiles, and related articles under a heading. The articles come last as rest
 * parameters, so a page can pass any number of pairs.
 */
const themed = (title: string, banner: string, links: Tile[], ...news: [string, string][]): Page => ({
  title,
  list: [
    floor('banner', [slide(banner, title, { type: 'NOT_CLICK' })]),
    tiles(...links),
    heading('相关资讯'),
    articles(...news),
  ],
})

/** The pages of the portal by position. */
export const floorPages: Record<string, Page> = {
  '1732590620037414914': home,
  '1681687557407875073': home,
  '1638832748816605186': home,
  '1722176885753749505': elderHome,
  [allServices]: services,
  [quality]: themed(
    '质量溯源',
    'quality',
    [
      tile('溯源查询', 'qrcode'),
      provincialCodes,
      tile('溯源录入', 'edit'),
      tile('质量反馈', 'message-report', code('质量监管')),
    ],
    ['10009', '1'],
    ['10402', '4'],
  ),
  [producers]: {
    title: '产业主体',
    list: [
      floor('banner', [slide('producers', '产业主体|三千经营主体共建产业链', { type: 'NOT_CLICK' })]),
      special('KAV-ZHUTITAB'),
      articles(['10012', '1'], ['10010', '3']),
    ],
  },
  [planting]: themed(
    '禾芷种植',
    'planting',
    [
      tile('种植决策', 'seedling'),
      tile('生长模型', 'plant-2'),
      tile('病虫害', 'bug'),
      tile('农机', 'tractor'),
      tile('气象服务', 'cloud-rain'),
    ],
    ['10101', '1'],
    ['10104', '1'],
    ['10105', '4'],
  ),
  [sales]: themed(
    '禾芷销售',
    'sales',
    [tile('市场价格', 'chart-line'), tile('销售布局', 'map-2'), tile('品牌优价', 'medal'), tile('公共品牌', 'award')],
    ['10201', '3'],
    ['10203', '1'],
  ),
  [policies]: themed(
    '产业政策',
    'policies',
    [tile('惠农项目', 'gift'), tile('产业扶持', 'heart')],
    ['10401', '1'],
    ['10404', '4'],
  ),
}

/**
 * Goods are given as kind, name and price and shown as pictures, with margins that depend on how
 * many share the row: two get 13 on each side, one would get 10.
 */
const shelf = (...goods: [kind: string, name: string, price: string][]) =>
  floor(
    'image',
    goods.map(([kind, name, price]) => {
      // Made once and used twice, as the picture on the shelf and as the one on the page behind
      // it. For the pickles the text is '禾芷酱菜|¥12.5 每瓶'.
      const sign = picture('goods', kind, `${name}|${price}`)
      // The link code holds the name and the picture's address, parted by '&', so the page that
      // opens needs no further request to know what to show. For the pickles it begins with
      // 'KAV-三级页面-禾芷酱菜&'.
      return image(sign, code('三级页面', `${name}&${sign}`))
    }),
    { ...sides(goods), top: 0 },
  )

/**
 * The back end first lists only id and name, then sends the floors of the one page asked for by
 * its id. Ids must therefore be unique: the lookup takes the first match.
 */
export const mallPages: { id: string; name: string; list: Floor[] }[] = [
  {
    id: '1701',
    name: '生鲜',
    list: [
      floor('banner', [slide('fresh', '当日采 当日发|产地鲜菜直达餐桌', code('提示', '活动即将开始'))]),
      heading('产地直供'),
      shelf(['bunch', '紫茎禾芷净菜', '¥6.8 每份'], ['aubergine', '云岭长茄', '¥4.9 每斤']),
      shelf(['lemon', '方家坞柠檬', '¥25.8 每箱'], ['tomato', '竹坞小番茄', '¥12.8 每盒']),
    ],
  },
  {
    id: '1702',
    name: '加工品',
    list: [
      heading('乡土好味'),
      shelf(['jar', '禾芷酱菜', '¥12.5 每瓶'], ['tea', '云岭高山茶', '¥88 每罐']),
      shelf(['rice', '白鹭香米', '¥45 每袋'], ['basket', '时令蔬菜篮', '¥39 每篮']),
    ],
  },
  {
    id: '1703',
    name: '农资',
    list: [heading('放心农资'), shelf(['bag', '有机菜籽饼肥', '¥68 每袋'], ['tools', '田间工具套装', '¥129 每套'])],
  },
]
