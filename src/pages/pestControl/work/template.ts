import type { Drug, WorkRecord } from './records'

// What a record of a spraying job consists of, for the form and the views alike.

const rice = ['秧田期', '分蘖期', '孕期', '抽穗期', '灌浆期']

/** The stages of growth by crop, and those of any other. */
const PlantPeriodDics: Record<string, string[]> = {
  早稻: rice,
  晚稻: rice,
  单季稻: rice,
  玉米: ['苗期', '拔节期', '大喇叭口期', '抽雄吐丝期', '灌浆期'],
  小麦: ['苗期', '分蘖期', '返青拔节期', '孕穗扬花期', '灌浆成熟期'],
  油菜: ['苗期', '蕾薹期', '开花期', '角果发育成熟期'],
}
export const periodsOf = (crop: string) => PlantPeriodDics[crop] ?? ['苗期', '生长期', '开花期', '成熟期']

/* ---- how bad a pest is ---- */

export const levels = ['一级', '二级', '三级', '四级', '五级']
const colours = ['绿', '蓝', '黄', '橙', '红']

const plantShares = ['(丛害率<1%)', '(丛害率1-3%)', '(丛害率3-10%)', '(丛害率10-20%)', '(丛害率>20%)']

/** What defines the five grades of a pest. */
const disasterLevelDics: Record<string, string[]> = {
  二化螟: plantShares,
  稻飞虱: [
    '（虫口密度<5头/单丛）',
    '（虫口密度5-10头/单丛）',
    '（虫口密度10-20头/单丛）',
    '（虫口密度20-30头/单丛）',
    '（虫口密度>30头/单丛）',
  ],
  稻纵卷叶螟: ['（卷叶率<1%）', '（卷叶率2-5%）', '（卷叶率5-10%）', '（卷叶率10-15%）', '（卷叶率>15%）'],
  白叶枯病: ['（发生面积<1%）', '（发生面积2-5%）', '（发生面积5-10%）', '（发生面积10-20%）', '（发生面积>20%）'],
  纹枯病: ['（发生面积<15%）', '（发生面积15-30%）', '（发生面积30-50%）', '（发生面积50-80%）', '（发生面积>80%）'],
  稻瘟病: [
    '（病斑面积<10%，发病率<1%）',
    '（病斑面积10-25%，发病率1-5%）',
    '（病斑面积25-50%，发病率5-25%）',
    '（病斑面积50-70%，发病率25-50%）',
    '（病斑面积>70%，发病率>50%）',
  ],
  细菌性条斑病: [
    '（病斑面积<10%）',
    '（病斑面积10-25%）',
    '（病斑面积25-45%）',
    '（病斑面积45-65%）',
    '（病斑面积>65%）',
  ],
  赤霉病: plantShares,
  小麦蚜虫: [
    '（蚜虫密度<5头/株）',
    '（蚜虫密度5-15头/株）',
    '（蚜虫密度15-25头/株）',
    '（蚜虫密度25-35头/株）',
    '（蚜虫密度>35头/株）',
  ],
  油菜菌核病: [
    '（茎病株率1-10%）',
    '（茎病株率10-20%）',
    '（茎病株率20-30%）',
    '（茎病株率30-40%）',
    '（茎病株率>40%）',
  ],
}

/** The grades in which a pest is measured; one that isn't known has colours alone. */
export const disasterLevelDetail = (pest: string) =>
  levels.map((label, value) => ({
    label,
    value,
    more: [colours[value], disasterLevelDics[pest]?.[value]].filter(Boolean).join(' '),
  }))

/* ---- the drugs ---- */

/** What is said of each active ingredient. */
export type DrugProp = Exclude<keyof Drug, 'recipeName' | 'zbl' | 'image'>

interface DrugItem {
  itemName: string
  prop: DrugProp
  /** Offered from the start; a dictionary replaces them. */
  dics?: string[]
  placeholder?: string
  /** Behind "cx_bch_drug,ingredient,": the dictionary that offers them. */
  dictionary?: string
}

export interface DrugGroup {
  itemName: string
  /** Of its saved formulas. */
  type: '1' | '2'
  items: DrugItem[]
}

export const formMedicine: Record<'main' | 'minor', DrugGroup> = {
  main: {
    itemName: '药剂情况',
    type: '1',
    items: [
      { itemName: '农药有效成分', prop: 'drugId', dictionary: 'id,type=1' },
      {
        itemName: '农药剂型',
        prop: 'shape',
        dics: ['粒剂', '悬浮剂', '乳油', '可湿性粉剂', '水剂', '毒饵', '母液', '母粉'],
      },
      { itemName: '药剂含量（%）', prop: 'content', dictionary: 'content,type=1', placeholder: '请输入内容' },
      { itemName: '药剂规格', prop: 'spec', dics: ['克', '毫升', '粒'] },
      // Stored records have the blank too.
      { itemName: '药剂包装', prop: 'pack', dics: ['瓶', '袋 ', '粒'] },
      { itemName: '药剂数量', prop: 'dosage', dics: ['10', '12'] },
      { itemName: '亩用量(m/亩)', prop: 'amount', dics: ['100', '60'], placeholder: '请输入内容' },
    ],
  },
  minor: {
    itemName: '助剂情况',
    type: '2',
    items: [
      { itemName: '农药有效成分', prop: 'drugId', dictionary: 'id,type=2' },
      { itemName: '助剂含量（%）', prop: 'content', dictionary: 'content,type=2', dics: ['13.00', '14.00'] },
    ],
  },
}

/* ---- the work and its weather ---- */

interface WorkItem {
  itemName: string
  prop: keyof WorkRecord & ('temp' | 'rain' | 'wind' | 'userTime' | 'workArea' | 'water')
  suffixText: string
}

export const weatherItems: WorkItem[] = [
  { itemName: '气温', prop: 'temp', suffixText: '℃' },
  { itemName: '降雨量', prop: 'rain', suffixText: 'mm' },
  { itemName: '风力', prop: 'wind', suffixText: '级' },
]
export const totalItems: WorkItem[] = [
  { itemName: '总用时间', prop: 'userTime', suffixText: '小时' },
  { itemName: '总工作面积', prop: 'workArea', suffixText: '亩' },
  { itemName: '总用水量', prop: 'water', suffixText: '升' },
]
