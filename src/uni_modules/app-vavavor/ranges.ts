import { cityOptions } from '@/utils/industryOptions'

const choice = (text: string) => ({ value: text, text })

/** What a form offers to choose from, each a text that stands for itself. */
export const choices = (...texts: string[]) => texts.map(choice)

export const towns = choices(...cityOptions.map(({ value }) => value))

/** Monthly rents in yuan. */
export const priceRange = [
  { ...choice('1000以下'), min: 0, max: 1000 },
  { ...choice('1000-1500'), min: 1000, max: 1500 },
  { ...choice('1500-2000'), min: 1500, max: 2000 },
  { ...choice('2000-2500'), min: 2000, max: 2500 },
  { value: '2500', text: '2500以上', min: 2500, max: undefined },
]

/** The kinds of local services. */
export const categoryRange = choices('保洁服务', '门锁服务', '水电维修', '家政服务')

/** Distances in metres. */
export const distanceRange = [
  { ...choice('1km以内'), min: 0, max: 1000 },
  { ...choice('1~3km'), min: 1000, max: 3000 },
  { ...choice('3~5km'), min: 3000, max: 5000 },
  { ...choice('5km以外'), min: 5000, max: 1000000 },
]
