/*
 * Keeps the valve groups and watering tasks of irrigation controllers and tells from the clock
 * whether a task is waiting, running or over. A task stores its start rule, its length and a
 * stopped flag; beginnings turns the rule into moments, and isUnderWay, nextTime and checkTask all
 * work from those. The device behind a task or group goes through reach, so one check covers
 * reading and changing.
 */
import type { ListedTask, wlw, WlwTask, WlwValveGroup } from '@/uni_modules/app-IOT/api'
import { type Area, type Call, Refusal } from '../../call'
import { rows } from '../../data/sample'
import { addOnce, find, list, page, remove } from '../../operations'
import { newId } from '../../store'
import { dateIn, momentOf, timeText, weekdayOf } from '../../time'
import { devices, reach, type StoredDevice } from './devices'

type StoredTask = ListedTask & { isStopped?: boolean }
type StoredGroup = WlwValveGroup & { deviceId: string }

/**
 * The sample groups and tasks hang on this controller. Without an irrigation device first would be
 * undefined and loading the module would throw.
 */
const [first] = devices.filter(({ type }) => type === 'irrigation')

const groups: StoredGroup[] = [
  { id: '5301', deviceId: first.serialNumber, name: '1号棚南侧滴灌', valveStr: 'f1.1,f1.2,f1.3' },
  { id: '5302', deviceId: first.serialNumber, name: '育苗床喷雾', valveStr: 'f2.4,f12.8' },
]

/**
 * Even places run once, 3 days ahead, then 1, 5 and 9 days back; odd places repeat on days 1, 3
 * and 5, at 06:30, 05:30 and 07:30.
 */
const tasks: StoredTask[] = rows(7, (index) => ({
  id: String(5401 + index),
  serialNumber: `RW${5401 + index}`,
  deviceId: first.serialNumber,
  cycle: index % 2,
  taskTime: index % 2 ? `0${5 + (index % 3)}:30:00` : `${dateIn(3 - index * 2)} 07:30:00`,
  weeks: index % 2 ? '1,3,5' : '',
  valveStr: groups[index % 2].valveStr,
  valveTime: String(20 + index * 5),
  sfType: '',
}))

const minute = 60_000

/** When a task begins: its moment, or each of its days from yesterday to a week from now. */
function beginnings({ cycle, taskTime, weeks }: WlwTask) {
  // Without a date and a time the rest would still be read as one.
  if (!cycle) return [/\d \d/.test(taskTime) ? momentOf(taskTime) : NaN]
  // Yesterday is included because a run may cross midnight: one of 30 minutes from 23:50 is still
  // going at 00:10. The day a week ahead is needed when today is the only chosen weekday and
  // today's run is over.
  return rows(9, (index) => dateIn(index - 1))
    .filter((date) => weeks.split(',').includes(String(weekdayOf(date))))
    .map((date) => momentOf(`${date} ${taskTime}`))
}

const length = ({ valveTime }: WlwTask) => Number(valveTime) * minute
const isUnderWay = (task: StoredTask) =>
  !task.isStopped && beginnings(task).some((begin) => begin <= Date.now() && Date.now() < begin + length(task))

function nextTime(task: StoredTask) {
  if (task.isStopped) return '已停止'
  // The moments are in rising order, so this is the earliest run that has not ended, whether or
  // not it has begun. A start of NaN fails the comparison and counts as finished.
  const next = beginnings(task).find((begin) => begin + length(task) > Date.now())
  if (next === undefined) return '已完成'
  // A run from 07:30 with a valveTime of 20 shows 07:50 as its end while it lasts, and its date
  // and 07:30 before that.
  return isUnderWay(task) ? `正在灌溉，${timeText(next + length(task)).slice(11, 16)}结束` : timeText(next).slice(0, 16)
}

/** A controller says whether it is watering. */
export function statusOf({ serialNumber, status }: StoredDevice, { rows }: Call) {
  return rows(tasks).some((task) => task.deviceId === serialNumber && isUnderWay(task)) ? '灌溉中' : status
}

/** What a controller can't carry out, it refuses. */
function checkTask(task: WlwTask) {
  if (!task.valveStr) throw new Refusal('请选择阀组')
  // The negated comparison also catches text that is no number. It has to come before the check
  // for a past time, where a length of NaN would make the comparison false and let the task
  // through.
  if (!(Number(task.valveTime) > 0)) throw new Refusal('请输入运行时间')
  if (task.cycle && !task.weeks) throw new Refusal('请选择执行日期')
  const begins = beginnings(task)
  // The list is empty when no chosen day matches a weekday.
  if (!begins.length || begins.some(Number.isNaN)) throw new Refusal('请选择日期和时间')
  // Only a run that would already be over is refused: 20 minutes from 07:30 can still be sent at
  // 07:40, but not at 07:51.
  if (!task.cycle && begins[0] + length(task) < Date.now()) throw new Refusal('执行时间已过，请重新选择')
}

/**
 * Drops the device that reach returns, which leaves a plain guard for anything with a deviceId: a
 * request, a task or a group.
 */
const reachOf = ({ deviceId }: { deviceId: string }, call: Call) => void reach(deviceId, call)

export const irrigation: Area<typeof wlw> = {
  'POST wlw/ctrl/sf/createTask': (task: WlwTask, call) => {
    reach(task.deviceId, call)
    addOnce(tasks, call, () => {
      checkTask(task)
      const id = newId()
      // The new id and serial number come after the spread, so they replace any that were sent.
      return { ...task, id, serialNumber: `RW${id}` }
    })
  },
  'GET wlw/ctrl/task/list': (input, call) => {
    reachOf(input, call)
    return page(tasks, { more: (task) => ({ nextTime: nextTime(task) }) })(input, call)
  },
  'POST wlw/ctrl/sf/stopTask': ({ id }: ListedTask, call) => {
    const task = find(call.rows(tasks), id)
    reachOf(task, call)
    // The task stays in the list; the flag alone ends its watering state and changes its nextTime.
    task.isStopped = true
  },
  'GET wlw/ctrl/task/remove': ({ id: serialNumber }: { id: string }, call) => {
    // The id sent here is the task's serial number, such as RW5401, so the row's own id has to be
    // found before remove can use it.
    const task = call.rows(tasks).find((task) => task.serialNumber === serialNumber)
    remove(tasks, reachOf)({ id: task?.id }, call)
  },

  'GET wlw/ctrl/valve/list': (input, call) => {
    reachOf(input, call)
    return list(groups)(input, call)
  },
  'POST wlw/ctrl/valve/save': (
    { deviceId, name, valves }: { deviceId: string; name: string; valves: Record<string, number[]> },
    call,
  ) => {
    reach(deviceId, call)
    if (!name.trim()) throw new Refusal('请输入分组名称')
    // Valves 1 and 2 of group 1 with valve 4 of group 2 become f1.1,f1.2,f2.4. Groups with an
    // empty list add nothing.
    const chosen = Object.entries(valves).flatMap(([group, numbers]) => numbers.map((valve) => `f${group}.${valve}`))
    if (!chosen.length) throw new Refusal('请选择电磁阀')
    addOnce(groups, call, () => ({ id: newId(), deviceId, name, valveStr: chosen.join() }))
  },
  'GET wlw/ctrl/valve/delete': remove(groups, reachOf),
}
