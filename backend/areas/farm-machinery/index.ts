/*
 * Answers requests about farm machinery: needs and services published around a place, owners with
 * their models, and applications for those models. An application may name a need, and the two
 * then move together: applying sets the need to APPLIED, and withdrawing the last standing
 * application sets it back to OPEN. Whoever changes a record must be its creator, which is checked
 * by comparing `createBy` with the signed-in member. Distances, statuses and free counts are
 * worked out while answering.
 */
import type { ApplicationRating, interfaces } from '@/api/modules/machinery'
import { type Area, type Call, Refusal } from '../../call'
import { distance } from '../../distance'
import { add, changeOnce, find, page, type Row } from '../../operations'
import { producerName } from '../../subject'
import { dateIn, timeText } from '../../time'
import { chosenIn, freeNum, modelsOf, ownApplication, shown, statusOf } from './applications'
import {
  classes,
  deviceApplications,
  machineModels,
  machineNeeds,
  machineOwners,
  machineServices,
  type StoredApplication,
} from './machines'

/**
 * What the query sends, as text, so numbers have to be converted before use. `dimension` is the
 * latitude.
 */
interface Around {
  longitude?: string
  dimension?: string
  startDistance?: string
  endDistance?: string
  day?: string
  releaseId?: string
}

type Place = Row & { longitude: number; dimension: number; releaseTime?: string; status: number }

/** Of a need: open, answered by an application, and given up, when only its publisher still sees it. */
const OPEN = 0
const APPLIED = 1
const CANCELLED = 2

const kilometres = (row: Pick<Place, 'longitude' | 'dimension'>, { dimension, longitude }: Around) =>
  distance({ lat: dimension, lon: longitude }, { lat: row.dimension, lon: row.longitude })

/** Whoever doesn't say where he is finds everything. */
const isWithin = (away: number, [least, most]: [string | number, string | number], { dimension }: Around) =>
  !Number(dimension) || (away >= Number(least) && away <= Number(most))

/** What is published around the place that was sent; a member's own records are asked for by his id. */
function around<T extends Place>(sample: readonly T[]) {
  const ask = page(sample, {
    filters: { releaseId: ({ createBy }, wanted) => createBy === wanted },
    others: ['startDistance', 'endDistance', 'day'],
    where(row, input) {
      const { startDistance = 0, endDistance = 1e6, day = 1e6, releaseId } = input as Around
      const away = kilometres(row, input)
      const isNear = isWithin(away, [startDistance, endDistance], input)
      // A row without a release time counts as new. The days are capped at 100000 because the
      // default of a million would reach back past any usable date.
      const isNew = !row.releaseTime || row.releaseTime > dateIn(-Math.min(Number(day), 1e5))
      // Cancelled needs appear just when `releaseId` is given, and the handler below lets a member
      // give no id but his own.
      const isSeen = releaseId || row.status !== CANCELLED
      return isNear && isNew && Boolean(isSeen)
    },
  })
  return ({ releaseId, ...input }: Around, call: Call) => {
    // Somebody else's own list would tell phone numbers in bulk.
    if (releaseId && releaseId !== call.me.id) throw new Refusal('没有操作权限')
    // `releaseId` was taken out of the input for the check above, so it has to be put back for the
    // filter.
    const found = ask({ ...input, releaseId }, call)
    const answered = (row: T) => ({ ...row, releaseId: row.createBy ?? '', distance: kilometres(row, input) })
    return { ...found, records: found.records.map(answered) }
  }
}

const published = ({ phone = '' }: { phone?: string }, { me }: Call) => ({
  releaseName: me.username,
  releasePhone: phone,
  releaseTime: timeText(),
})

/** Changes what only its publisher may change. */
const ended =
  <T extends Row & { status: number }>(sample: readonly T[], status: number) =>
  ({ id }: Row, { me, rows }: Call) => {
    // The owner is compared before the status is written, so a refusal leaves the record
    // unchanged.
    const row = find(rows(sample), id)
    if (row.createBy !== me.id) throw new Refusal('没有操作权限')
    row.status = status
  }

interface OwnerQuestion extends Around {
  name?: string
  categoryId?: string
  itemId?: string
  minDis?: string
  maxDis?: string
}

/**
 * Status numbers differ by table: a service starts at 1 and its cancellation sets 0, while a need
 * starts at 0 and its cancellation sets 2.
 */
export default {
  'GET nj/njNeedInfo-api/list': around(machineNeeds),
  'GET nj/njServiceInfo-api/list': around(machineServices),
  'POST nj/njServiceInfo-api/release': add(machineServices, (input, call) => {
    // An empty price becomes null, for a service without a stated price, and passes the check
    // below; text such as 'abc' becomes NaN and is refused.
    const price = input.price === '' ? null : Number(input.price)
    if (Number.isNaN(price)) throw new Refusal('价格应为数字')
    return { ...published(input, call), price, imgUrl: input.imgUrlList.join(), status: 1 }
  }),
  'POST nj/njNeedInfo-api/release': add(machineNeeds, (input, call) => ({ ...published(input, call), status: 0 })),
  'PUT nj/njServiceInfo-api/cancel': ended(machineServices, 0),
  'PUT nj/njNeedInfo-api/cancel': (input, call) => {
    // A need that was applied for can't be given up until its applications are withdrawn, which
    // makes it OPEN again. Who owns it is checked in `ended`.
    if (find(call.rows(machineNeeds), input.id).status === APPLIED) throw new Refusal('该需求已申请设备')
    ended(machineNeeds, CANCELLED)(input, call)
  },

  'GET nj/njModelClassification-api/classifyTree': () => classes,
  'GET nj/njUser-api/list': (
    { name = '', categoryId, itemId, minDis = '0', maxDis = '1000000', ...here }: OwnerQuestion,
    call,
  ) =>
    call
      .rows(machineOwners)
      .map((owner) => ({
        ...owner,
        username: producerName(owner.id, call) ?? owner.username,
        distance: Number(kilometres(owner, here).toFixed(2)),
        userModelDetailVOList: modelsOf(owner.id, call),
      }))
      .filter(({ username, distance, userModelDetailVOList: models }) => {
        // An item id starts with the id of its class, so class '3' takes in '31' and '32'. That
        // holds while class ids have one digit: with a tenth class, '1' would match '101' as well.
        // A chosen item outweighs the class, and with neither every model fits.
        const fits = ({ itemId: item }: { itemId: string }) =>
          itemId ? item === itemId : !categoryId || item.startsWith(categoryId)
        // An owner without models is left out, as `some` is false for an empty list. An empty name
        // matches everybody.
        return username.includes(name) && isWithin(distance, [minDis, maxDis], here) && models.some(fits)
      }),
  'GET nj/njDeviceInfo-api/deviceList': ({ userId }: { userId: string }, call) => modelsOf(userId, call),

  'POST nj/njDeviceInfo-api/apply': add(deviceApplications, (input: StoredApplication, call) => {
    for (const { modelId, modelName, needNum } of chosenIn(input)) {
      const free = freeNum(find(call.rows(machineModels), modelId), call)
      // The negated comparison also catches a number that can't be read: NaN >= 1 is false, so it
      // is refused, whereas a test for less than 1 would let it through.
      if (!(Number(needNum) >= 1) || Number(needNum) > free) throw new Refusal(`${modelName}仅剩${free}台空闲`)
    }
    const need = call.rows(machineNeeds).find(({ id }) => id === input.needId)
    if (need?.status === CANCELLED) throw new Refusal('该需求已取消')
    // Changed last, after every refusal above, so a rejected application doesn't mark the need. An
    // application that names no need is accepted as well.
    if (need) need.status = APPLIED
  }),
  'GET nj/njDeviceInfo-api/applyList': (input, call) => {
    // Just the paging fields are handed on, and each record then gets its status and provider from
    // `shown`.
    const found = page(deviceApplications, { mine: true })({ pageNo: input.pageNo, pageSize: input.pageSize }, call)
    return { ...found, records: found.records.map((application) => shown(application, call)) }
  },
  'PUT nj/njDeviceInfo-api/cancelApply': ({ applyId }: { applyId: string }, call) => {
    const application = ownApplication(applyId, call)
    changeOnce(application, call, () => {
      if (statusOf(application) !== 0) throw new Refusal('该申请已不能撤销')
      application.withdrawn = true
      const need = call.rows(machineNeeds).find(({ id }) => id === application.needId)
      // The application was marked as withdrawn before this search, or it would find itself and
      // the need would never open again. If two applications stand for one need, withdrawing the
      // first leaves it APPLIED.
      const others = call.rows(deviceApplications).filter(({ needId, withdrawn }) => needId === need?.id && !withdrawn)
      if (need && !others.length) need.status = OPEN
    })
  },
  'POST nj/njEvaluate-api/submit': ({ applyId, score, content }: ApplicationRating, call) => {
    const application = ownApplication(applyId, call)
    changeOnce(application, call, () => {
      // Status 2 requires that the end date has passed and no rating exists. Storing `evaluate`
      // turns the status into 3, so a second rating is refused.
      if (statusOf(application) !== 2) throw new Refusal('该申请已评价或尚未完成')
      application.evaluate = { score, content }
    })
  },
  'POST nj/njProblem-api/submit': (_, { me }) => void me,
} satisfies Area<typeof interfaces>
