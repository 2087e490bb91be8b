/*
 * Joins the area's routes into one table from method and path to handler. Publishing and serving
 * are spread in ready-made; the others are set up here over the sample tables. Subscriptions are
 * the state changed here: subscribe adds pairs of member and module, subscribeCancel takes them
 * out, and subscribeList reads them back for the caller.
 */
import type { vavavor } from '@/api/modules/farmerServices'
import type { Area } from '../../call'
import { page, pageOf, queryById } from '../../operations'
import { broadcasts, subscriptions } from './broadcasts'
import { employmentRates, residents } from './employment'
import { certificate } from './certificates'
import { competitors, industryItems, origins } from './industry'
import { publishing } from './publishing'
import { serving } from './serving'

const pushed = (category: (typeof broadcasts)[number]['category']) =>
  page(broadcasts, { where: (item) => item.category === category })

const unique = (values: string[]) => [...new Set(values)]

/**
 * The request names the field statusEnum while a resident holds status, so the filter ties the two
 * together.
 */
const residentPage = page(residents, { filters: { statusEnum: ({ status }, wanted) => status === wanted } })

const radio = 'vovi/cxVoviGbjBroadcast-api'
const industry = 'vovi/cxVoviCyxxIndustry-api'

export default {
  ...publishing,
  ...serving,

  [`GET ${radio}/random`]: (_, { rows }) => rows(broadcasts).slice(0, 6),
  [`GET ${radio}/list`]: page(broadcasts),
  [`GET ${radio}/gbjList`]: page(broadcasts),
  [`GET ${radio}/policyList`]: pushed('policy'),
  [`GET ${radio}/informationList`]: pushed('information'),
  [`GET ${radio}/detail`]: queryById(broadcasts),
  [`GET ${radio}/subscribeList`]: (input, { person, rows }) =>
    pageOf(
      rows(subscriptions).filter(({ createBy }) => createBy === person?.id),
      input,
    ),
  [`POST ${radio}/subscribe`]: ({ moduleList }: { moduleList: string[] }, { me, rows }) => {
    const all = rows(subscriptions)
    const isHeld = (module: string) => all.some((one) => one.createBy === me.id && one.module === module)
    // Modules the member already holds are left out, so sending the same list a second time adds
    // nothing.
    all.push(...moduleList.filter((module) => !isHeld(module)).map((module) => ({ module, createBy: me.id })))
  },
  [`GET ${radio}/subscribeCancel`]: ({ module }: { module: string }, { me, rows }) => {
    const all = rows(subscriptions)
    // The array is changed in place, since giving the local name a new array would leave the table
    // as it was. The filter has finished before splice empties anything, and a row goes only if
    // both member and module match.
    all.splice(0, all.length, ...all.filter((one) => one.createBy !== me.id || one.module !== module))
  },

  'POST vovi/cxVoviSzglCertificate-api/detail': certificate,

  'GET vovi/cxVoviDgqEmployment-api/page': (input, call) => call.me && residentPage(input, call),
  'GET vovi/cxVoviDgqEmployment-api/statistics': (_, { me }) => me && employmentRates,

  [`GET ${industry}/list`]: page(industryItems),
  [`GET ${industry}/detail`]: queryById(industryItems),
  [`GET ${industry}/competingGoodsList`]: page(competitors, {
    filters: { place: ({ place }, code) => place === origins[code] },
  }),
  [`GET ${industry}/competingGoodsDetail`]: queryById(competitors),
  // Object keys are strings, so a type of '1' finds the entry written as 1. An unknown type gives
  // an empty list, and repeats are dropped in order of first appearance.
  [`GET ${industry}/screenList`]: ({ type }: { type: string }) =>
    unique(
      {
        1: industryItems.map((item) => item.category),
        2: industryItems.map((item) => item.address),
        3: competitors.map((item) => item.brand),
        4: competitors.map((item) => item.type),
      }[type] ?? [],
    ),
} satisfies Area<typeof vavavor>
