/*
 * Draws tall poster pictures by name. A name is first tried as one of two special signs, then as a
 * plain scene, and last as an entry of the poster table, whose parts are stacked as white cards
 * under a title. Card heights depend on the number of text lines, so the total height is known
 * once the parts have been laid out.
 */
import { escape, gradient, randomFrom, repeat, svg } from './draw'
import { scenes } from './scenes'
import { signs } from './signs'

/** A part of a poster: its scene, its heading and a few lines. */
type Part = readonly [scene: string, heading: string, ...lines: string[]]

/** Long pictures that stand for whole screens, by name. */
const posters: Record<string, readonly [title: string, ...parts: Part[]]> = {
  'company-1': [
    '鹤源禾芷技术股份有限公司',
    ['building', '企业概况', '扎根澄溪十八年，联结农户360户', '点击查看基地实时监控'],
    ['greenhouse', '标准化基地', '自有基地1200亩，大棚46座'],
  ],
  'company-2': ['荣誉与资质', ['people', '科技示范基地', '连续五年抽检合格', '绿色食品认证、有机产品认证']],
  'company-3': ['主营商品', ['bunch', '紫茎禾芷净菜', '当日采收，冷链直达', '点击查看商品详情']],
  monitors: [
    '企业监控',
    ['field', '1号监控点位', '白鹭镇露地种植区 · 121人观看'],
    ['greenhouse', '2号监控点位', '云岭育苗大棚 · 68人观看'],
  ],
  monitor: ['监控详情', ['sprout', '1号监控点位', '画面时间 09:30', '气温 21℃ · 湿度 68%']],
  life: [
    '禾芷的一生',
    ['greenhouse', '育苗 · 28天', '二月播种，温室炼苗'],
    ['sprout', '生长 · 55天', '四月定植，水肥一体'],
    ['people', '采收 · 12天', '六月清晨，手工采收'],
    ['truck', '上市 · 当日', '预冷分级，冷链配送'],
  ],
  tests: [
    '检测信息',
    ['bottle', '农药残留抽检', '抽样单编号 F20230618', '检测结论：合格'],
    ['basket', '重金属抽检', '抽样单编号 F20230702', '检测结论：合格'],
  ],
  report: [
    '检测报告详情',
    ['bunch', '样品：禾芷', '毒死蜱 未检出 · 克百威 未检出', '铅 0.02mg/kg · 镉 0.01mg/kg', '结论：合格'],
  ],
  trace: ['防伪溯源', ['shop', '第1次查询', '云岚省澄溪市鹤源区'], ['market', '查询结果', '正品，请放心食用']],
  goods: [
    '商品详情',
    ['bag', '紫茎禾芷礼盒', '净含量 2.5kg · ¥68.00'],
    ['bunch', '产地直供', '澄溪市白鹭镇标准化基地'],
  ],
  sales: ['销售时间戳', ['market', '批发市场', '2023-06-20 05:40 上链'], ['shop', '门店销售', '2023-06-20 09:10 上链']],
  flow: ['流通时间戳', ['truck', '冷链运输', '2023-06-19 18:20 上链']],
  prices: [
    '禾芷行情解读',
    [
      'market',
      '鲜条价格稳中有升',
      '中心批发市场：本周每公斤上涨0.3元',
      '鹤源农贸市场：精品鲜条货源偏紧',
      '白鹭产地市场：新条集中上市，成交活跃',
      '建议种植户错峰采收，分级销售',
      '点击查看完整解读',
    ],
  ],
  feeding: ['用肥时间戳', ['field', '基肥', '2023-04-02 08:30 上链'], ['sprout', '追肥', '2023-05-06 16:00 上链']],
}

/**
 * The left margin of a card, the height of its picture window and the distance between text lines,
 * shared by drawPart and heightOf so that the text stays inside the card.
 */
const [SIDE, IMAGE, LINE] = [30, 330, 42]

function drawPart([scene, heading, ...lines]: Part, top: number, seed: string) {
  // A picture of its own keeps its colours to itself.
  const drawing = svg((scenes[scene] ?? scenes.field)(randomFrom(seed + heading)))
  // The 600 by 400 scene is scaled to 658 by 439 and moved up by 64, so the 330 high window cuts
  // off some sky and a strip at the foot.
  return `<rect x="${SIDE}" y="${top}" width="690" height="${heightOf(lines)}" rx="18" fill="#fff"/>
<svg x="${SIDE + 16}" y="${top + 16}" width="658" height="${IMAGE}"><image y="-64" width="658" height="439" href="data:image/svg+xml,${encodeURIComponent(drawing)}"/></svg>
<text x="${SIDE + 24}" y="${top + IMAGE + 66}" font-size="34" font-weight="700" fill="#1c2421">${escape(heading)}</text>
${repeat(lines.length, (index) => `<text x="${SIDE + 24}" y="${top + IMAGE + 112 + index * LINE}" font-size="28" fill="#52635b">${escape(lines[index])}</text>`)}`
}

/**
 * Two lines give 330 + 100 + 84 = 514. The last baseline then sits 484 below the card's top, which
 * leaves 30 of padding; change the offsets in drawPart together with this sum.
 */
const heightOf = (lines: string[]) => IMAGE + 100 + lines.length * LINE

/**
 * Scenes are looked up before posters, so a poster that shared a scene's name would never be
 * shown. An unknown name gets the trace poster.
 */
export function drawPoster(name: string) {
  const random = randomFrom(name)
  if (name === 'master') return signs.portrait(random, '', 'man-3')
  if (name === 'life-banner') return signs.banner(random, '禾芷的一生|从一粒种子到一盘鲜菜', '')
  const scene = scenes[name]
  if (scene) return svg(scene(random))
  const [title, ...parts] = posters[name] ?? posters.trace
  // The first card starts at 140, below the title. The map moves this on as it goes, so it has to
  // finish before the height is read.
  let end = 140
  const drawn = parts.map((part) => {
    const top = end
    // The slice drops scene and heading, leaving the text lines; 24 is the gap between cards. For
    // company-3, one card of two lines, end becomes 140 + 514 + 24 = 678 and the picture is 698
    // high.
    end += heightOf(part.slice(2)) + 24
    return drawPart(part, top, name)
  })
  return svg(
    `<defs>${gradient('leaf', ['#1f7f58', '#43ad78', '#dff0e4'])}</defs><rect width="750" height="${end + 20}" fill="#eef5f0"/><rect width="750" height="420" fill="url(#leaf)"/><text x="40" y="90" font-size="44" font-weight="700" fill="#fff">${escape(title)}</text>${drawn.join('')}`,
    [750, end + 20],
  )
}
