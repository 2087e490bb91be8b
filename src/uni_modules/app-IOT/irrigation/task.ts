import { numbered } from '@/components/describe'
import { textsOf } from '@/utils/object'
import type { ListedTask, WlwDevice, WlwFertiliserSetting, WlwTask, WlwValveGroup } from '../api'

export const cycles = numbered('一次性任务', '每周')

export const weekdays = {
  list: ['周一', '周二', '周三', '周四', '周五', '周六', '周日'].map((text, index) => ({
    text,
    value: `${index + 1}`,
  })),
}

export const modes = {
  list: [
    { text: '比例施肥', value: 'R' },
    { text: '流程施肥', value: 'S' },
  ],
}

/** What the grower gives; the fertiliser and the valves are chosen on screens of their own. */
export const newTask = () => ({
  cycle: 0,
  weeks: [] as string[],
  date: '',
  time: '',
  valve: undefined as WlwValveGroup | undefined,
  valveTime: '',
  sfType: '',
  delay: '',
  jbTime: '',
  fertiliser: undefined as WlwFertiliserSetting | undefined,
})

/** What was left empty is not sent, but for the weekdays and the mode. */
export function taskFor(
  { serialNumber = '', phone }: Partial<WlwDevice>,
  { cycle, weeks, date, time, valveTime, sfType, delay, jbTime, fertiliser }: ReturnType<typeof newTask>,
  { valveStr }: WlwValveGroup,
): WlwTask {
  return {
    cycle,
    taskTime: cycle ? `${time}:00` : `${date} ${time}:00`,
    weeks: weeks.join(),
    valveStr,
    valveTime: valveTime || undefined,
    sfType,
    sfValue: fertiliser?.sfValue || undefined,
    sfMinute: fertiliser?.sfMinute || undefined,
    sfPump: fertiliser?.sfPump || undefined,
    delay: delay || undefined,
    jbTime: jbTime || undefined,
    deviceId: serialNumber,
    phone,
  }
}

/** The days on which a listed task runs. */
export function daysText({ cycle, weeks, taskTime }: Partial<ListedTask>) {
  if (!cycle) return String(taskTime ?? '').slice(0, 10)
  return textsOf(weeks)
    .map((day) => weekdays.list.find(({ value }) => value === day)?.text)
    .join()
}
