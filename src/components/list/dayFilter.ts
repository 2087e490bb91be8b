import DaysField from '@/components/choose/days-field.vue'
import { joined, use } from '@/components/describe'

/** A span of days above a list, with a row of its own. */
export const dayFilter = { title: '日期', prop: 'days', control: joined(use(DaysField)), below: true }

export function daysToQuery(days = '') {
  const [begin = '', end = ''] = days.split(',')
  return { createTime_begin: begin, createTime_end: end }
}
