/*
 * Describes the lists of spraying jobs for the different people who look at them. They share the
 * paging basics from `browsed` and differ in address, filter, search and, above all, in the page a
 * row opens. The query flags passed there tell the target page from which side it was entered.
 */
import type { ListDescription } from '@/components/describe'
import { openPage, replacePage } from '@/platform/pages'
import { bch } from '../api'
import { browsed, holding } from '../reports'
import type { WorkRow } from './records'

const folder = '/pages/pestControl'

const byFarmer: ListDescription<WorkRow>['search'] = {
  placeholder: '搜索',
  // The text typed is matched against the farmer's name, not against crop or town.
  query: (text) => ({ farmerName: holding(text) }),
}

type WorkList = ListDescription<WorkRow>

/** The jobs of a service worker: what is recent can still be written. */
export const workRecords = (): WorkList => ({
  ...browsed,
  url: bch.getWorkRecords,
  queryParam: { status: '4' },
  search: byFarmer,
  tabs: [
    { name: '七天内', query: { isSevenDayAgo: true } },
    { name: '七天外', query: { isSevenDayAgo: false } },
  ],
  // `tab` is the position in `tabs`: 0, the last seven days, leads to the editable form, and 1 to
  // the record page. Reordering the tabs would swap the two.
  open({ id }, tab) {
    if (tab) openPage(`${folder}/preventionCode1`, { query: { itemId: id, goComment: 1 } })
    else openPage(`${folder}/worker1/workForm`, { query: { id, edit: true } })
  },
})

/** What was done on the farmer's fields. */
export const preventionRecord = (): WorkList => ({
  ...browsed,
  url: bch.getWorkRecords,
  open: ({ id }) => openPage(`${folder}/preventionCode1`, { query: { fromfarmer: 1, historyId: id, goComment: 1 } }),
})

export const preventionReport = (): WorkList => ({
  ...browsed,
  url: bch.getWorkRecords,
  search: byFarmer,
  open: ({ id }) => openPage(`${folder}/preventionCode1`, { query: { itemId: id, fromgovernment: 1 } }),
})

/** All jobs of one prevention code. */
export const preventionHistory = (perventCode: string): WorkList => ({
  ...browsed,
  url: bch.getAllHistory,
  queryParam: { perventCode },
  // Takes the query directly as its second argument, where `openPage` wants it under `query`.
  open: ({ id }) => replacePage(`${folder}/preventionCode`, { historyId: id }),
})
