import TimeField from '@/components/choose/time-field.vue'
import { fill, type FormDescription, type FormRow, use } from '@/components/describe'
import { closePage, usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { recordsIn } from '@/utils/recordsIn'
import { latestYear } from './config'

type Frame = Pick<FormDescription, 'action' | 'other' | 'finish' | 'starred' | 'warn'>

/** How forms of reports begin and end; like all functions here it is called while the screen is set up. */
export function reportForm(saved = () => '添加成功!') {
  const page = usePage()
  return {
    starred: true,
    action: '确定',
    other: { text: '取消', tap: () => closePage(page) },
    finish: ({ goBackAndUpdatePage }) => goBackAndUpdatePage('refresh', undefined, saved()),
  } satisfies Frame
}

/** The same for forms that only ask for every value. */
export function filledForm(saved = () => '添加成功') {
  const { opener } = usePage()
  return {
    ...reportForm(),
    warn: $toast.showToast,
    finish({ closeAfter }) {
      opener.emit('refresh')
      $toast.showToast(saved())
      void closeAfter(1000)
    },
  } satisfies Frame
}

/** A text about a report; what the report lacks leaves a gap in it. */
export const say = (texts: TemplateStringsArray, ...values: unknown[]) =>
  texts.map((text, position) => `${text}${values[position] ?? ''}`).join('')

export const UNFILLED = '请填写完整信息'

/** Whether two of a form's entries bear the same name. */
export const hasTwins = (names: string[]) => new Set(names).size < names.length

/** What the entries of a form have in common: one after the other, with buttons that add and take away the last. */
export const entryRows = <Entry extends object>(
  rows: Entry[],
  blank: () => Entry,
  fields: FormRow<Entry>[],
  name = '数据',
) => ({
  title: '',
  border: false,
  rows,
  add: () => rows.push(blank()),
  addText: `添加${name}`,
  removeText: `删除${name}`,
  infoList: () => fields,
})

/** Times that can be taken back. */
export const yearField = (begin?: string) =>
  use(TimeField, { kind: 'year', start: '1000', end: latestYear, begin, clearable: true })
export const monthField = use(TimeField, { kind: 'month', clearable: true })
export const dayField = use(TimeField, { kind: 'day', clearable: true })

/** The form's own entries for those that a report holds: one at least. */
export function entriesOf<Entry extends object>(stored: Entry[] | undefined, blank: () => Entry): Entry[] {
  const entries = recordsIn(stored)
  return (entries.length ? entries : [{}]).map((given) => {
    const entry = blank()
    fill(entry, given)
    return entry
  })
}

/** Entries as they are sent: only stored ones have an id. */
export const toSend = <Entry extends { id?: string }>(entries: Entry[]) =>
  entries.map(({ id, ...entry }) => (id ? { id, ...entry } : entry))
