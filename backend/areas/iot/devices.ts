/*
 * Builds the devices that stand on the bases of one enterprise and finds the one that a control
 * request names. Samples of each kind hold only what sets a device apart; the list below adds
 * serial number, state, owner and id. Control goes through a lookup by serial number that refuses
 * devices which are not the caller's or are offline.
 */
import type { DeviceKind, WlwDevice } from '@/uni_modules/app-IOT/api'
import { type Call, Refusal } from '../../call'
import { pick, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { dateIn } from '../../time'
import { bases } from './bases'

export type StoredDevice = WlwDevice & { baseId: string; subjectId: string; type: DeviceKind }

const online = '在线'
const offline = '离线'

/**
 * The date is today's at the moment the samples are built.
 */
const hours = (from: string, to: string) => ({
  workStartTime: `${dateIn(0)} ${from}:00`,
  workEndTime: `${dateIn(0)} ${to}:00`,
})

/**
 * Only the name is required; whatever else a sample gives replaces the defaults of the device.
 */
type Sample = Partial<WlwDevice> & Pick<WlwDevice, 'name'>

/** What a maker's name holds tells which player shows the camera. */
const cameras: Sample[] = [
  { name: '1号棚球机', manufactory: '东海康视球机', image: picture('greenhouse', 'camera-1') },
  { name: '东门枪机', manufactory: '宏大华影', image: picture('field', 'camera-2') },
  { name: '机耕路枪机', manufactory: '寰宇视界', status: offline, image: picture('tractor', 'camera-3') },
  { name: '水泵房半球', manufactory: '宏大华影', status: '信号弱' },
  { name: '育苗室老式摄像头', manufactory: '', image: picture('sprout', 'camera-5') },
]

/**
 * The third machine is offline, and every fourth has no dosing data. For example, index 1 runs 20
 * minutes with 360 per plant and a count of 7; the remainder keeps counts below 30.
 */
const irrigation = (index: number): Sample => ({
  name: `${index + 1}号水肥一体机`,
  ...(index === 2 && { status: offline }),
  phone: '13900000002',
  ...hours(pick(['05:30', '06:00', '00:00'], index), pick(['09:30', '18:00'], index)),
  ...(index % 4 !== 3 && { sfTime: `${15 + index * 5}分钟`, ggll: `每株${350 + index * 10}`, sfll: '每株20' }),
  ggCount: (index * 7) % 30,
})

/**
 * The third has no working hours and the fourth is offline, so both cases occur on the first base.
 */
const rollFilm = (index: number): Sample => ({
  name: `${index + 1}号棚卷膜机`,
  ...(index === 3 && { status: offline }),
  createBy: '13900000002',
  ...(index !== 2 && hours('07:05', '19:30')),
})

const bugDetectors: Sample[] = [
  {
    name: '南区虫情测报灯',
    num: 62,
    ...hours('18:30', '23:50'),
    image: picture('moths', 'caught-1'),
    imgUrl: picture('field', 'lamp-1'),
  },
  { name: '北区虫情测报灯', num: 0, image: picture('moths', 'caught-2'), imgUrl: picture('field', 'lamp-2') },
]

const moistureDetectors: Sample[] = [
  {
    name: '种子库水分测量仪',
    temperature: 21.6,
    waterActivity: 0.58,
    ...hours('08:00', '17:30'),
    imgUrl: picture('bag', 'moisture-1'),
  },
  { name: '烘干房水分智能测量仪（备用，仅在收获季节启用）', status: '', imgUrl: picture('jar', 'moisture-2') },
]

/** The first base has the most of everything. */
const samplesOf = (base: number): Record<DeviceKind, Sample[]> => ({
  camera: cameras.slice(0, base ? 2 : undefined),
  irrigation: rows(base ? 2 : 13, irrigation),
  rollFilm: rows(base ? 1 : 4, rollFilm),
  bugDetector: base % 2 ? [] : bugDetectors,
  moistureDetector: base ? [] : moistureDetectors,
})

/**
 * 'SF' is also the start of 'SFY', so a kind cannot be told by testing whether a serial number
 * starts with 'SF'.
 */
const prefixes: Record<DeviceKind, string> = {
  camera: 'SXT',
  irrigation: 'SF',
  rollFilm: 'JM',
  bugDetector: 'CQ',
  moistureDetector: 'SFY',
}

/**
 * Ids are given after all bases are joined, from 5201 on. The first base has 26 devices and takes
 * 5201 to 5226, so a sample added there shifts the ids of all later bases, while serial numbers
 * depend only on base, kind and place.
 */
export const devices: StoredDevice[] = bases
  .filter(({ subjectId }) => subjectId === '2001')
  .flatMap(({ id: baseId, subjectId }, base) =>
    Object.entries(samplesOf(base)).flatMap(([kind, samples]) => {
      const type = kind as DeviceKind
      // The sample is spread last so that its own status wins over the online default, even an
      // empty one. The third camera of base 5101 becomes SXT5101_03.
      return samples.map((sample, index) => ({
        serialNumber: `${prefixes[type]}${baseId}_${String(index + 1).padStart(2, '0')}`,
        status: online,
        baseId,
        subjectId,
        type,
        ...sample,
      }))
    }),
  )
  .map((device, index) => ({ id: String(5201 + index), ...device }))

/** The device that a control path names; it must be the asking enterprise's own, and answer. */
export function reach(serialNumber: string, { me, rows }: Call) {
  const device = rows(devices).find((device) => device.serialNumber === serialNumber)
  // An unknown device and another enterprise's get the same message, so the answer does not reveal
  // that the serial number exists.
  if (!device || device.subjectId !== me.enterpriseId) throw new Refusal('未找到该设备')
  // Only the offline state is refused; a weak signal or an empty status still lets the device
  // through.
  if (device.status === offline) throw new Refusal('设备不在线，请检查电源和网络')
  return device
}
