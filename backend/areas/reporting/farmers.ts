/*
 * Builds the sample reports of farmers (plots, workers, inputs and sales) and the request table
 * that lists and stores them. The arrays are filled once at load, and a few rows are then
 * roughened so that screens also meet incomplete or oddly typed data. Inputs copy names out of the
 * plots, so the plots must be built first. Inputs and sales hold entries of their own, which get
 * ids before the report is saved.
 */
import type {
  FarmerBusinessReport,
  FarmerInputReport,
  FarmerPlot,
  farmerReportApi,
  FarmerWorker,
} from '@/pages/fill-in/api'
import type { Area } from '../../call'
import { cropTypes } from '../../data/crops'
import { pick, roughen, rows } from '../../data/sample'
import { list, type Row, save } from '../../operations'
import { dateIn } from '../../time'
import { numbered } from './entries'
import { fieldAt } from './plots'

/** What a farmer reported. */
type Own<Report> = Report & Row

/** Each for the crop at its place. */
const plotNames = [
  '溪边禾芷田',
  '下塘水田',
  '机耕路北田',
  '三组承包田',
  '东山茶园',
  '竹林脚果园',
  '村口葡萄园',
  '屋后菜地',
  '坞口水田',
]

/**
 * Each field is narrower than the 190 m step east, so neighbours never overlap. Plot 3 has two
 * parts: 61 by 78 m and 40 by 52 m give 7.137 + 3.12 mu, stored as "10.26". For the others
 * `second` is false, hence the checks before its use.
 */
export const plots: Own<FarmerPlot>[] = rows(9, (index) => {
  const { ring, area } = fieldAt(index * 190, (index % 3) * 160, 60 + ((index * 17) % 50), 45 + ((index * 11) % 40))
  const second = index === 3 && fieldAt(index * 190 + 120, 20, 40, 52)
  return {
    id: String(7101 + index),
    createBy: index < 7 ? '106' : '107',
    massifName: pick(plotNames, index),
    ...pick(cropTypes, index),
    plantingArea: (area + (second ? second.area : 0)).toFixed(2),
    plantingRegion: second ? [ring, second.ring] : [ring],
  }
})

// One that never got a name, and one that was never drawn on the map.
roughen(plots[5], { massifName: null })
// The area is a number here, while built plots hold text with two decimals, so readers must cope
// with both.
roughen(plots[6], { plantingRegion: null, plantingArea: 3.5 })

const workers: Own<FarmerWorker>[] = [
  ['王建国', '男', '1972', '初中'],
  ['李桂香', '女', '1974', '小学及以下'],
  ['王志远', '男', '1998', '大专及以上'],
].map(([workName, workSex, workYear, workCivilization], index) => ({
  id: String(7201 + index),
  createBy: '106',
  workName,
  workSex,
  workYear,
  workCivilization,
}))

/**
 * The last report belongs to '107' and so takes its name from plot 7, which has the same owner.
 * Plot 5 would give a null name.
 */
const inputs: Own<FarmerInputReport>[] = rows(6, (index) => ({
  id: String(7301 + index),
  createBy: index < 5 ? '106' : '107',
  massif: plots[index < 5 ? index : 7].massifName,
  date: dateIn(-index * 9 - 2),
  producePuts: rows(1 + (index % 3), (item) => {
    // Runs from 1 to 5. Only kind 5 recovers money, as with index 2 and item 2: 380 + 90 gives
    // "470".
    const kind = ((index + item) % 5) + 1
    return {
      id: `${7401 + index}${item}`,
      putIntoType: kind,
      userWork: String(1 + ((index + item) % 4)),
      money: String(120 + item * 90 + index * 35),
      recovery: kind === 5 ? String(380 + index * 45) : '0',
    }
  }),
}))

// Work that is named by its text and not by its code.
roughen(inputs[1].producePuts[1], { putIntoType: '除草' })

/**
 * The periods join without gap or overlap: 30 to 1 days ago, then 60 to 31.
 */
const sales: Own<FarmerBusinessReport>[] = rows(4, (index) => ({
  id: String(7501 + index),
  createBy: index < 3 ? '106' : '107',
  startTime: dateIn(-30 * (index + 1)),
  endTime: dateIn(-30 * index - 1),
  manageProductVOS: rows(1 + ((index + 1) % 3), (item) => ({
    id: `${7601 + index}${item}`,
    velmoraType: pick(['紫茎禾芷鲜菜', '禾芷嫩茎', '禾芷干菜'], index + item),
    distributionChannel: pick(['合作社收购', '镇上农贸市场', '电商直播'], item),
    workType: pick(['鲜销', '初加工', '晾晒'], index + item),
    salesVolume: String(260 + index * 75 + item * 140),
  })),
}))

const mine = { mine: true }

/**
 * Inputs and sales take their entries out, number them and put them back before saving. An empty
 * id counts as missing and is replaced too.
 */
export const farmerReports: Area<typeof farmerReportApi> = {
  'GET farmer/report/cropType': () => cropTypes,
  'GET farmer/report/plantList': list(plots, mine),
  'POST farmer/report/plantEdit': save(plots),
  'GET farmer/report/getFarmerWork': list(workers, mine),
  'POST farmer/report/farmerWorkEdit': save(workers),
  'GET farmer/report/produceList': list(inputs, mine),
  'POST farmer/report/produceEdit': ({ producePuts, ...report }: FarmerInputReport, call) =>
    save(inputs)({ ...report, producePuts: numbered(producePuts) }, call),
  'GET farmer/report/manageList': list(sales, mine),
  'POST farmer/report/manageEdit': ({ manageProductVOS, ...report }: FarmerBusinessReport, call) =>
    save(sales)({ ...report, manageProductVOS: numbered(manageProductVOS) }, call),
}
