import { reactive } from 'vue'
import { askPlainly, type DetailDescription, isId, type ListDescription, tellNoRecord } from '@/components/describe'
import { dictMixin } from '@/mixins/dictMixin'
import { usePage } from '@/platform/pages'

/** By a record's members: the texts of their codes. */
type Texts = Record<string, Record<string, string>>

/** Names the codes to which a record brings no text. */
export function withTexts<Row extends object>(record: Row, texts: Texts): Row {
  const named = Object.entries(texts).map(([member, text]) => {
    const name = `${member}_dictText`
    return [name, Reflect.get(record, name) || text[Reflect.get(record, member) as string] || '']
  })
  return { ...record, ...Object.fromEntries(named) }
}

/** What the lists of the regulators share. */
export const supervisionListMixin = <Row extends { id: string }>(list: ListDescription<Row>): ListDescription<Row> => ({
  ask: askPlainly(),
  detailUrl: './detail',
  refreshes: true,
  ...list,
})

interface Detail<Row extends object> extends Omit<DetailDescription<Row>, 'getAfter'> {
  /** By members: the dictionaries that name their codes where the record doesn't. */
  dictionaries?: Record<string, string>
}

export function supervisionDetailMixin<Row extends object>({
  url,
  formConfig,
  dictionaries = {},
}: Detail<Row>): DetailDescription<Row> {
  const { getDictMap } = dictMixin()
  const texts = reactive<Texts>({})
  if (!isId(usePage().query.id)) tellNoRecord()
  return {
    url,
    formConfig: (record) => formConfig(withTexts(record, texts)),
    async getAfter(record) {
      for (const [member, dictionary] of Object.entries(dictionaries)) {
        const lacksText = Reflect.get(record, member) && !Reflect.get(record, `${member}_dictText`)
        if (lacksText) texts[member] = await getDictMap(dictionary)
      }
    },
  }
}
