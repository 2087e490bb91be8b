/*
 * Answers the requests of the portal's front pages: floors, mall pages, weather, notices,
 * broadcasts with their subscriptions, and industry news. Each key joins a method and a path, and
 * its value is a handler that takes the input and the call. Most handlers come ready-made from the
 * shared operations; the rest read or change stored rows through the call.
 */
import type { Area } from '../call'
import { broadcasts, notices, noticeTypes, subscriptions } from '../data/broadcast'
import { floorPages, mallPages } from '../data/floors'
import { competitors, industryItems } from '../data/industry'
import { forecast } from '../data/weather'
import { find, page, pageOf, queryById } from '../operations'

interface Position {
  positionId: string
}

/**
 * Makes a broadcast list that is limited to one category; the type admits only categories that
 * occur in the data.
 */
const pushed = (category: (typeof broadcasts)[number]['category']) =>
  page(broadcasts, { where: (item) => item.category === category })

/**
 * A Set keeps the order of first appearance, so filter choices follow the order of the items.
 */
const unique = (values: string[]) => [...new Set(values)]

const radio = 'vovi/cxVoviGbjBroadcast-api'
const industry = 'vovi/cxVoviCyxxIndustry-api'
const notice = 'module/default/notice/portal'

export const home: Area = {
  'GET module/default/floor/nl/floor-info': ({ positionId }: Position) => {
    // A position without a page gets an empty title and no floors, not an error.
    const { title, list } = floorPages[positionId] ?? { title: '', list: [] }
    // The floors travel as JSON text inside the answer, so the receiver has to parse content a
    // second time.
    return { title, content: JSON.stringify({ list }) }
  },
  'GET module/default/mall/portal/page/admin/listPosition': () => mallPages.map(({ id, name }) => ({ id, name })),
  'GET module/default/mall/portal/page/admin/onePage': ({ positionId }: Position) => ({
    value: JSON.stringify({ list: mallPages.find(({ id }) => id === positionId)?.list ?? [] }),
  }),
  'GET zlbyy/weather-api/day7': forecast,

  [`GET ${notice}/list-notice-type-by-terminal`]: () => noticeTypes,
  [`GET ${notice}/notice/page`]: page(notices),
  [`PUT ${notice}/notice/read`]: ({ id }: { id: string }, { rows }) => {
    // The flag sits on the notice itself, not on a record of who read it.
    find(rows(notices), id).isRead = true
  },
  // The operator assigns only where the flag is still unset, so notices of other types that were
  // read before stay read.
  [`PUT ${notice}/notice/read-all`]: ({ noticeTypeKey }: { noticeTypeKey: string }, { rows }) =>
    rows(notices).forEach((notice) => (notice.isRead ||= notice.noticeTypeKey === noticeTypeKey)),

  [`GET ${radio}/random`]: (_, { rows }) => rows(broadcasts).slice(0, 6),
  [`GET ${radio}/list`]: page(broadcasts),
  [`GET ${radio}/gbjList`]: page(broadcasts),
  [`GET ${radio}/policyList`]: pushed('policy'),
  [`GET ${radio}/informationList`]: pushed('information'),
  [`GET ${radio}/detail`]: queryById(broadcasts),
  // The caller may be unknown here; the comparison is then with undefined, which matches no
  // subscription that has an owner. Filtering comes before paging, so pages are cut from the
  // caller's own rows.
  [`GET ${radio}/subscribeList`]: (input, { person, rows }) =>
    pageOf(
      rows(subscriptions).filter(({ createBy }) => createBy === person?.id),
      input,
    ),
  [`POST ${radio}/subscribe`]: ({ moduleList }: { moduleList: string[] }, { me, rows }) => {
    // Adds one row for each module sent, owned by the caller; an empty list adds none.
    rows(subscriptions).push(...moduleList.map((module) => ({ module, createBy: me.id })))
  },
  [`GET ${radio}/subscribeCancel`]: ({ module }: { module: string }, { me, rows }) => {
    const all = rows(subscriptions)
    // Replaces the contents in place, because the stored list itself has to change. The filter is
    // evaluated before splice starts removing, so it still sees every row. A row goes only if both
    // owner and module match.
    all.splice(0, all.length, ...all.filter((one) => one.createBy !== me.id || one.module !== module))
  },

  [`GET ${industry}/list`]: page(industryItems),
  [`GET ${industry}/detail`]: queryById(industryItems),
  [`GET ${industry}/competingGoodsList`]: page(competitors),
  [`GET ${industry}/competingGoodsDetail`]: queryById(competitors),
  // The type selects which column to list, from industry items for 1 and 2 and from competitors
  // for 3 and 4. Number keys are strings in JavaScript, so the text '1' finds its entry; another
  // type gives an empty list.
  [`GET ${industry}/screenList`]: ({ type }: { type: string }) =>
    unique(
      {
        1: industryItems.map((item) => item.category),
        2: industryItems.map((item) => item.address),
        3: competitors.map((item) => item.brand),
        4: competitors.map((item) => item.type),
      }[type] ?? [],
    ),
}
