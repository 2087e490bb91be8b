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
export const periodsOf = (crop: string) =>
  Object.hasOwn(PlantPeriodDics, crop) ? PlantPeriodDics[crop] : ['苗期', '生长期', '开花期', '成熟期']

/** What is said of each active ingredient. */
export type DrugProp = Exclude<keyof Drug, 'recipeName' | 'zbl' | 'image'>

interface DrugItem {
  itemName: string
  prop: DrugProp
  /** Offered from the start; a dictionary replaces them. */
  dics?: string[]
  placeholder?: string
  inputmode?: 'decimal'
  /** Reckoned with, so its entries are numbers, a share with or without its "%". */
  exact?: boolean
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
      {
        itemName: '药剂含量（%）',
        prop: 'content',
        dictionary: 'content,type=1',
        inputmode: 'decimal',
        exact: true,
        placeholder: '请输入内容',
      },
      { itemName: '药剂规格', prop: 'spec', dics: ['克', '毫升', '粒'] },
      // Stored records have the blank too.
      { itemName: '药剂包装', prop: 'pack', dics: ['瓶', '袋 ', '粒'] },
      { itemName: '药剂数量', prop: 'dosage', dics: ['10', '12'], inputmode: 'decimal' },
      {
        itemName: '亩用量(m/亩)',
        prop: 'amount',
        dics: ['100', '60'],
        inputmode: 'decimal',
        exact: true,
        placeholder: '请输入内容',
      },
    ],
  },
  minor: {
    itemName: '助剂情况',
    type: '2',
    items: [
      { itemName: '农药有效成分', prop: 'drugId', dictionary: 'id,type=2' },
      {
        itemName: '助剂含量（%）',
        prop: 'content',
        dictionary: 'content,type=2',
        dics: ['13.00', '14.00'],
        inputmode: 'decimal',
      },
    ],
  },
}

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

export const measured = [...weatherItems, ...totalItems].map(({ prop }) => prop)
