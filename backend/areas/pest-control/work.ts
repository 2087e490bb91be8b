/*
 * Runs a spraying job from agreement to rating. `add` checks the texted code and begins a record,
 * the three commit routes share one function that fills it in, and `userTime` marks it as
 * finished. Lists then show it to others, and details add the ratings and hints computed on
 * reading. Records, ratings and codes are reached through the call's `rows`, and the regulator
 * role decides who sees all finished jobs and who may set a subsidy.
 */
import type { bch } from '@/pages/pestControl/api'
import type { Agreement, Rating } from '@/pages/pestControl/work/records'
import { type Area, type Call, Refusal } from '../../call'
import { add, edit, find, list, page } from '../../operations'
import { checkCode, roleNames, sendCode } from '../../people'
import { noteKnown } from '../../sent'
import { momentOf, timeText } from '../../time'
import { forecast } from '../weather/forecast'
import { recipes } from './drugs'
import { holders, isOneHousehold } from './holders'
import { organisation, ratings, type StoredWork, workRecords } from './workRecords'

const service = 'bch/cxBchWorkerRecord-api'
/**
 * Other roles a member holds are left out of the answer to `queryUserRole`.
 */
const pestRoles = ['bch_regulator', 'bchServiceWorker', 'bch_two_worker', 'farmer']

/**
 * Source 1 is the farmer's rating, 2 the worker's.
 */
const ratingsOf = ({ id: workId }: StoredWork, source: number, call: Call) => list(ratings)({ workId, source }, call)

/** A record as a whole, with what the service makes of it. */
function inDetail(work: StoredWork, call: Call) {
  // Fetched once, since both the comments and the status flag need it.
  const farmlandComment = ratingsOf(work, 1, call)
  const { water, workArea, userTime, wind } = work
  // Computed on each read, so nothing here is stored. Wind 4 gives the hint and 3 doesn't; a
  // missing wind becomes NaN, which isn't above 3. The feedback needs all three totals above zero,
  // which also rules out dividing by zero. Water 29, area 24 and 2.0 hours give 1.2 per unit of
  // area and 12.0 per hour.
  return {
    ...work,
    farmlandComment,
    workerComment: ratingsOf(work, 2, call),
    farmlandCommentStatus: farmlandComment.length > 0,
    illegalHint: Number(wind) > 3 ? `作业时风力${wind}级，超过飞防作业3级的上限` : '',
    feedback: [water, workArea, userTime].every((total) => Number(total) > 0)
      ? `亩均用水${(Number(water) / Number(workArea)).toFixed(1)}升，每小时作业${(Number(workArea) / Number(userTime)).toFixed(1)}亩，作业参数已归档。`
      : undefined,
  }
}

/** What lists say about a record beside its own fields. */
const inList = (work: StoredWork, call: Call) => ({
  farmerName: work.owner,
  town_dictText: work.town,
  farmlandStatus: work.farmlandStatus && JSON.stringify(work.farmlandStatus),
  farmlandCommentStatus: ratingsOf(work, 1, call).length > 0,
})

/**
 * Age in days with fractions: a record begun twelve hours ago has 0.5.
 */
const age = ({ createTime }: StoredWork) => (Date.now() - momentOf(createTime)) / 86_400_000
/** The totals come last: whoever leaves before them may have saved the rest. */
const isFinished = ({ userTime }: StoredWork) => Boolean(userTime)
const isSupervisor = ({ memberRoles }: Call['me']) => memberRoles.includes('bch_regulator')

/** Each step lays its fields over the record; its `code` is the prevention code. */
const commit = ({ code, ...step }: { id: string; code: string }, call: Call) =>
  void edit(workRecords)({ ...step, perventCode: code, updateTime: timeText() }, call)

export const work: Area<typeof bch> = {
  [`GET ${service}/queryUserRole`]: (_, { me }) =>
    me.memberRoles
      .filter((role) => pestRoles.includes(role))
      .map((roleCode) => ({ roleCode, roleName: roleNames[roleCode] })),

  'GET bch/bchPreventCode-api/list': page(holders, { filters: { id: isOneHousehold } }),
  'GET bch/bchPreventCode-api/queryDealInfo': ({ preventCode }: { preventCode: string }, { me, rows }) => {
    // Prefills the agreement: the farmer's side comes from the code's holder, the worker's from
    // whoever is asking.
    const holder = find(rows(holders), preventCode)
    return {
      org: organisation,
      principal: me.username,
      phone: me.phone,
      owner: holder.owner,
      ownerPhone: holder.phone,
      plantType: holder.plantType_dictText,
      address: holder.address,
      cost: '15',
    }
  },

  [`GET ${service}/sendSms`]: ({ phone }: { phone: string }, { me, rows }) => me && sendCode(phone, rows),
  // `code` is split off first, so the texted code doesn't end up in the record.
  [`POST ${service}/add`]: ({ code, ...agreement }: Agreement, call) => {
    // The form doesn't bring the town; it is looked up from the farm's prevention code.
    const { town } = find(call.rows(holders), agreement.perventCode)
    // The result of `checkCode` isn't used, so a wrong code can stop the job only by throwing,
    // before the fields below it are returned.
    const begin = add(workRecords, () => {
      checkCode(agreement.ownerPhone, code, call.rows)
      return { town, status: '4', updateTime: timeText() }
    })
    // The form needs the id alone; the commit steps send it back to name their record.
    return begin(agreement, call, agreement).id
  },
  [`PUT ${service}/commit1`]: commit,
  [`PUT ${service}/commit2`]: commit,
  [`PUT ${service}/commit3`]: commit,
  [`GET ${service}/getWeather`]: (_, call) => {
    // Only the form of a new job asks for it, and by then its worker knows that the job is begun.
    for (const work of call.rows(workRecords)) noteKnown(work, call)
    // Temperature and wind come from the forecast; the rain and the tip are fixed.
    const { temperature, windPower } = forecast()
    return {
      温度: String(temperature),
      降雨: '0',
      风力: windPower,
      tip: '今日风力较小，适宜飞防，请在上午10点前完成作业',
    }
  },

  [`GET ${service}/page`]: page(workRecords, {
    // What is still being written is the worker's own.
    where: (work, _, { me }) =>
      work.createBy === me.id || (isFinished(work) && (isSupervisor(me) || work.ownerPhone === me.phone)),
    filters: {
      // Asterisks around the wanted name are dropped, and the rest may stand anywhere in the
      // owner's name.
      farmerName: ({ owner }, wanted) => owner.includes(wanted.replaceAll('*', '')),
      // The wanted value is the text "true" or "false". At exactly seven days a job no longer
      // counts as recent.
      isSevenDayAgo: (work, wanted) => String(age(work) < 7) === wanted,
      // Choices 1, 2 and 3 mean 3, 7 and 30 days. Any other choice yields undefined, and comparing
      // with that is false, so nothing matches.
      type: (work, wanted) => age(work) < { 1: 3, 2: 7, 3: 30 }[wanted]!,
    },
    more: inList,
  }),
  [`GET ${service}/queryPageHistory`]: page(workRecords, {
    // Compares the full code, so it is the history of one farm, while the code list above matches
    // the whole household.
    where: (work, { perventCode }) => work.perventCode === perventCode,
    more: inList,
  }),
  // The code on a farm leads everybody to its last finished job, or to the one under way.
  [`GET ${service}/queryDetailByCode`]: ({ code }: { code: string }, call) => {
    const works = call.rows(workRecords).filter(({ perventCode }) => perventCode === code)
    // The first match counts as the latest, so this relies on newer jobs standing before older
    // ones, as the samples do. With no finished job the first one under way is taken; with no job
    // at all `last` is undefined and the call is refused.
    const last = works.find(isFinished) ?? works[0]
    if (!last) throw new Refusal('该防控码暂无作业记录')
    return inDetail(last, call)
  },
  [`GET ${service}/queryDetailById`]: ({ id }: { id: string }, call) =>
    inDetail(find(call.rows(workRecords), id), call),
  [`PUT ${service}/updateSubsidy`]: ({ id, subsidy }: StoredWork, { me, rows }) => {
    if (!isSupervisor(me)) throw new Refusal('没有操作权限')
    // Takes over the subsidy alone; other fields that were sent are ignored.
    find(rows(workRecords), id).subsidy = subsidy
  },
  'POST bch/cxBchWorkerRecordComment-api/add': (rating: Rating & { workId: string }, call) => {
    // The record found isn't used. The lookup stands before `add` so that, if it throws, no rating
    // is saved.
    find(call.rows(workRecords), rating.workId)
    add(ratings)(rating, call)
  },

  'GET bch/cxBchRecipe-api/list': page(recipes, { mine: true }),
  'POST bch/cxBchRecipe-api/add': add(recipes),
  'PUT bch/cxBchRecipe-api/edit': edit(recipes),
}
