import { picture } from '../../pictures/address'

const kinds: [pattern: RegExp, kind: string][] = [
  [/[螟蛾]$/, 'caterpillar'],
  [/[虱蚜]|蚜虫/, 'aphids'],
  [/蝗虫/, 'locust'],
  [/福寿螺/, 'snail'],
  [/红火蚁/, 'ants'],
  [/一枝黄花/, 'goldenrod'],
  [/水葫芦/, 'hyacinth'],
  [/黄龙病/, 'greening'],
]

/** What a picture of a pest or a disease shows; most diseases leave spots. */
export const pictureKind = (pest: string) => kinds.find(([pattern]) => pattern.test(pest))?.[1] ?? 'blight'

export const pests = [
  '二化螟',
  '小菜蛾',
  '蝗虫',
  '蚜虫',
  '斜纹夜蛾',
  '霜霉病',
  '灰霉病',
  '根腐病',
  '稻飞虱',
  '白粉病',
  '稻纵卷叶螟',
  '纹枯病',
  '稻瘟病',
  '赤霉病',
  '福寿螺',
  '加拿大一枝黄花',
  '草地贪夜蛾',
  '美国白蛾',
  '水葫芦',
  '白叶枯病',
  '细菌性条斑病',
  '小麦蚜虫',
  '油菜菌核病',
].map((name, index) => ({
  id: String(4501 + index),
  name,
  // Of some there are no reference pictures.
  image: index % 6 === 5 ? '' : ['特征', '危害状'].map((what) => picture(pictureKind(name), what, what)).join(),
}))
