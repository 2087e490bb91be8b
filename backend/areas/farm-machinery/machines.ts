/*
 * Makes up the sample data for farm machinery: needs, services, classes of machines, owners, their
 * models, and applications for these. Rows are computed from their index, so ids and links between
 * the tables come out the same at each start, while dates are counted back from the present. The
 * order of the constants matters, because they are read while the module loads: classes give the
 * items, items the models of each owner, and models the devices of the applications.
 */
import type {
  DeviceUseApplication,
  FarmMachineModel,
  FarmMachineNeed,
  FarmMachineService,
  MachineClassNode,
} from '@/api/modules/machinery'
import { publisherOf } from '../../data/publishers'
import { name, owner, pick, placeNear, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

/**
 * The offset of 11 shifts the places against the index, and a higher index means an older release.
 */
const placed = (index: number) => {
  const { address, lat, lon } = placeNear(index + 11)
  return { workPosition: address, dimension: Number(lat), longitude: Number(lon), releaseTime: daysAgo(index) }
}

/** Every third record belongs to somebody who can sign in. */
function publisher(index: number) {
  // Indexes 0, 3 and 6 give owners 0, 1 and 2; for the others `undefined` is passed.
  const { createBy, name, phone } = publisherOf(index, index % 3 ? undefined : owner(index / 3))
  return { createBy, releaseName: name, releasePhone: phone }
}

/**
 * Leaves out the two fields that the list handler adds to each row: the distance depends on who
 * asks, and `releaseId` is taken from `createBy`.
 */
type Published<Row> = Omit<Row, 'distance' | 'releaseId'> & { createBy: string; releaseTime: string }

/**
 * Two rows are special cases: index 4 has no phone, which works because the override follows the
 * publisher's fields, and index 6 is already given up.
 */
export const machineNeeds: Published<FarmMachineNeed>[] = rows(9, (index) => ({
  id: String(9901 + index),
  ...placed(index),
  ...publisher(index),
  ...(index === 4 && { releasePhone: '' }),
  needDetail: pick(
    ['旋耕整地35亩，需大型拖拉机', '茶园修剪12亩', '大棚起垄覆膜，两天内完成', '禾芷基地无人机施肥60亩'],
    index,
  ),
  status: index === 6 ? 2 : 0,
}))

/**
 * Prices rise by 50 from 200, and each fourth row has none: 200, 250, 300, null, 400.
 */
export const machineServices: Published<FarmMachineService>[] = rows(26, (index) => ({
  id: String(9951 + index),
  ...placed(index + 9),
  ...publisher(index),
  serviceDetail: pick(['旋耕整地，带机手', '无人机植保飞防', '联合收割机跨区作业', '田间运输车'], index),
  price: index % 4 === 3 ? null : 200 + index * 50,
  imgUrl: index % 6 === 5 ? '' : picture(pick(['tractor', 'drone', 'tractor', 'truck'], index), `service-${index}`),
  remarks: index % 3 ? '' : '提前一天联系，雨天顺延。',
  status: index === 6 ? 0 : 1,
}))

/**
 * An item's id is its class id followed by its place, so the first item of the third class is
 * '31'. The owner list filters by this prefix.
 */
export const classes: MachineClassNode[] = Object.entries({
  耕整地机械: ['旋耕机', '起垄机', '深松机'],
  种植施肥机械: ['插秧机', '播种机', '施肥机'],
  田间管理机械: ['植保无人机', '喷杆喷雾机', '修剪机'],
  收获机械: ['联合收割机', '茎叶收割机'],
  运输机械: ['田间运输车', '拖拉机'],
}).map(([name, items], index) => ({
  id: String(index + 1),
  name,
  children: items.map((item, place) => ({ id: `${index + 1}${place + 1}`, name: item })),
}))

const items = classes.flatMap(({ name, children = [] }) => children.map((item) => ({ ...item, category: name })))

type Model = Omit<FarmMachineModel, 'freeNum'> & { ownerId: string; itemId: string; count: number }

/** Three models for each owner; some have none to spare. */
const modelsOf = (ownerId: string, index: number): Model[] =>
  rows(3, (place) => {
    // Steps of 3 and 4 spread the models over the classes: the first owner gets items 0, 4 and 8,
    // which belong to three different classes.
    const { id, name, category } = pick(items, index * 3 + place * 4)
    return {
      id: `${9700 + index * 10 + place}`,
      ownerId,
      itemId: id,
      name: `${pick(['禾岭', '田垄', '云岚'], index + place)}${name}${100 + index * 10 + place}型`,
      imgUrl: picture(
        name.includes('无人机') ? 'drone' : name.includes('运输车') ? 'truck' : 'tractor',
        `model-${index}-${place}`,
      ),
      describeInfo: '车况良好，定期保养，可带机手作业。',
      categoryName: category,
      type: name,
      count: (index + place) % 5,
    }
  })

/** The first two can sign in: 13900000006 and 13900000007. */
export const machineOwners = rows(14, (index) => {
  // Scores run from 5 down to 3.4 in steps of 0.4 and start again at each fifth owner.
  const { lat, lon } = placeNear(index * 4 + 2)
  return {
    id: index < 2 ? String(106 + index) : String(9680 + index),
    username: ['王建国', '方秀兰'][index] ?? `${name(index)}农机服务`,
    longitude: Number(lon),
    dimension: Number(lat),
    score: 5 - (index % 5) * 0.4,
    introduction: index % 3 ? '从事农机服务多年，机手持证上岗。' : '',
  }
})

/**
 * Three models in a row belong to one owner, so owner n has those from 3n on. The applications
 * below rely on this.
 */
export const machineModels = machineOwners.flatMap(({ id }, index) => modelsOf(id, index))

/**
 * Leaves out what `shown` works out for the reader, and keeps the chosen devices as JSON text,
 * which `chosenIn` parses.
 */
export type StoredApplication = Omit<
  DeviceUseApplication,
  'deviceChoose' | 'status' | 'isisEvaluate' | 'enterpriseName' | 'score' | 'briefIntroduction'
> & {
  deviceChoose: string
  provideUserId: string
  needId?: string | null
  createBy?: string
  withdrawn?: boolean
}

/**
 * The slice takes the first two models of owner 2 + index, the same one that `provideUserId`
 * names. The four rows of each member show the four statuses: index 0 ends in three days and is
 * open, 1 is rated, 2 is withdrawn, and 3 ended 24 days ago and waits for a rating.
 */
export const deviceApplications: StoredApplication[] = ['101', '106'].flatMap((createBy, person) =>
  rows(4, (index) => ({
    id: String(9650 + person * 10 + index),
    createTime: daysAgo(index * 9 + 2),
    name: person ? '王建国' : '周晓芸',
    phone: person ? '13900000006' : '13900000001',
    workPosition: placeNear(index + 5).address,
    workArea: String(12 + index * 7),
    unit: 2 as const,
    startTime: daysAgo(index * 9 - 1).slice(0, 10),
    endTime: daysAgo(index * 9 - 3).slice(0, 10),
    deviceChoose: JSON.stringify(
      machineModels
        .slice(6 + index * 3, 8 + index * 3)
        .map(({ id, name }) => ({ modelId: id, modelName: name, needNum: 1 })),
    ),
    provideUserId: machineOwners[2 + index].id,
    createBy,
    withdrawn: index === 2,
    evaluate: index === 1 ? { score: 4.5, content: '机手准时到场，活干得细。' } : undefined,
  })),
)
