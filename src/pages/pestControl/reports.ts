import { choices, type FormDescription, type ListDescription, textRows } from '@/components/describe'
import { byText, dictionary } from '@/mixins/dictMixin'
import { bch, type PestType } from './api'
import { cityCode, testingSite } from './config'

// What the reports about pests and epidemics have in common; `reportRows.ts` has the rows.

/** How a report form ends. */
export const filed: Pick<FormDescription, 'action' | 'finish' | 'stacked'> = {
  stacked: true,
  action: '提交',
  finish: ({ goBackAndUpdatePage }) => goBackAndUpdatePage('', undefined, '提交成功!'),
}

/** Asks for all records that hold a text; an empty one stands for every record. */
export const holding = (text: string) => `*${text}*`
/** The same, but an empty text asks for nothing in particular. */
export const contains = (text: string) => text && holding(text)

/** A text that begins with a digit is looked for in phone numbers, any other in names. */
export const judgeNameOrPhone = (
  name: 'informer' | 'informant' = 'informer',
): ListDescription<{ id: string }>['search'] => ({
  placeholder: '搜索姓名/手机号',
  query(text) {
    const wanted = text.trim() && contains(text)
    const isPhone = /^\d/.test(text)
    return { [name]: isPhone ? '' : wanted, phone: isPhone ? wanted : '' }
  },
})

export const tabColors = { tabColor: 'rgba(66, 143, 252, 1)', otherTabColor: '#999' }

/** How the lists of reports are read. */
export const browsed = { pullDown: true, emptyText: '暂无数据', endText: '没有更多了', ...tabColors }

/** The towns of the city by their names. */
export const towns = (later = false) => dictionary(`sys_area,name,id,pid=${cityCode}`, byText, later)

export const pestTypes = () =>
  choices(bch.bchDisasterDics, { pageNo: 1, pageSize: 1000 }, ({ name }: PestType) => ({ text: name, value: name }))

export const testingSiteRows = textRows(testingSite)
