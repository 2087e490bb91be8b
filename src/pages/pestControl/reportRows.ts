import ChoiceBoxes from '@/components/choose/choice-boxes.vue'
import { choicesOf, type Choices, joined, use } from '@/components/describe'
import { isBlank, isMoment } from '@/components/form/checks'
import LongText from '@/components/form/long-text.vue'
import { pictures } from '@/components/form/uploads'
import type { Place } from '@/platform/location'
import { Refusal } from '@/platform/refusal'
import { readDate } from '@/utils/DateUtil'
import { $toast } from '@/utils/feedback'
import PictureGrid from './picture-grid.vue'
import PictureStrip from './picture-strip.vue'

// Rows that several kinds of report ask for, and what follows from their values.

/** Lines of text, of digits, and for a phone number. */
export const line = { placeholder: '请输入内容' }
export const digits = { ...line, inputmode: 'numeric' } as const
export const phoneLine = { ...line, inputmode: 'tel' } as const

export const longLine = use(LongText, { placeholder: '请详细描述相关内容', maxlength: 100, counted: true })

/** Pictures of a report: as they are added, and in two ways as they are read. */
export const photos = (limit = 5) => joined(pictures(limit))
export const photoStrip = joined(use(PictureStrip))
export const photoGrid = joined(use(PictureGrid))

/** How far a harmful plant or animal has spread. */
export const spread = use(ChoiceBoxes, { range: choicesOf('连片分布', '零星分布') })

export const habitats = joined(
  use(ChoiceBoxes, {
    range: choicesOf(
      '水浇地（耕地）',
      '水田（耕地）',
      '旱地（耕地）',
      '果园（耕地）',
      '茶园（耕地）',
      '其他园地',
      '公园绿地（城镇村及工矿用地）',
      '村庄用地（城镇村及工矿用地）',
      '采矿用地（城镇村及工矿用地）',
      '铁路用地（交通运输用地）',
      '公路用地（交通运输用地）',
      '农村道路（交通运输用地）',
      '其他交通运输地',
      '河流（水域及水利设施用地）',
      '水库（水域及水利设施用地）',
      '湖泊（水域及水利设施用地）',
      '坑塘（水域及水利设施用地）',
      '渠沟（水域及水利设施用地）',
      '其他水域',
    ),
  }),
)

/** A form that makes no sense without these choices waits for them. */
export async function awaited(range: Choices) {
  await range.load?.()
  if (!range.list.length) throw new Refusal({ message: '没有可选的内容' })
}

/** Longitude and latitude as one text. */
export const pointOf = (place?: Place) => (place ? `${place.longitude},${place.latitude}` : '')

/** The whole hours of work between two moments, of which the user has just settled one; a hint says why there are none. */
export function workedHours(start: string, end: string, settled: 'start' | 'end') {
  const moments: [string, string][] = [
    ['开始', start],
    ['结束', end],
  ]
  if (settled === 'end') moments.reverse()
  for (const [name, moment] of moments) {
    if (isBlank(moment)) return ''
    if (!isMoment(moment)) return noHours(`${name}时间应为:年月日 时分秒`)
  }
  const hours = (readDate(end).getTime() - readDate(start).getTime()) / 3_600_000
  return hours < 0 ? noHours('结束时间不能早于开始时间') : Math.floor(hours)
}

function noHours(hint: string) {
  $toast.showError(hint)
  return ''
}
