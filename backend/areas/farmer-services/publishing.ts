/*
 * Turns each table of posts into the same set of routes: hall, own posts, collected posts, detail,
 * add and delete. A new post is stored as waiting, and the hall shows it once its state has become
 * pass. Leases and job seekers replace the common add route with one that also sets their own
 * fields. Marks and view counts are shared by all kinds and know a post by its id alone.
 */
import type { ReviewStatus, vavavor } from '@/api/modules/farmerServices'
import type { Area } from '../../call'
import { isMarked, marking } from '../../marks'
import { add, type Choice, edit, page, queryById, remove, type Row } from '../../operations'
import { broadcasts } from './broadcasts'
import { auctions, houseLease, leases, recruits, seekers, workshops } from './publications'

interface Publication extends Row {
  status: ReviewStatus
  previewCount?: number
}

/** What people publish: the hall for everybody, one's own posts, the collected ones. */
function publications<T extends Publication>(path: string, sample: readonly T[], hall: Choice<T> = {}): Area {
  const inHall = page(sample, {
    ...hall,
    // Stands after the spread so that a hall's own condition is joined to the state test and
    // cannot replace it. Without such a condition the state alone decides.
    where: (row, input, call) => row.status === 'pass' && (hall.where?.(row, input, call) ?? true),
  })
  return {
    [`GET ${path}/list`]: inHall,
    [`GET ${path}/page`]: inHall,
    [`GET ${path}/publishPage`]: page(sample, { mine: true }),
    [`GET ${path}/collectionPage`]: page(sample, {
      // The state is not tested here, so a collected post is not dropped for having lost its pass.
      where: ({ id }, _, { me, rows }) => isMarked('collect', id, { person: me, rows }),
    }),
    [`GET ${path}/detail`]: queryById(sample),
    [`POST ${path}/add`]: publish(sample),
    [`GET ${path}/delete`]: remove(sample),
  }
}

function publish<T extends Publication>(sample: readonly T[], more: Partial<T> = {}) {
  // The state comes after the extra fields, so they cannot let a post skip the wait.
  return add(sample, () => ({ ...more, status: 'wait', previewCount: 0 }))
}

type Lease = (typeof leases)[number]

/**
 * A range counts by its lower bound, so 1000-1500 is taken as 1000; other leases use their price.
 */
const rentOf = (lease: Lease) => ('rentMin' in lease ? lease.rentMin : Number(lease.price))

/** Whose views are counted. */
const tables: (readonly { id: string; previewCount?: number }[])[] = [
  auctions,
  leases,
  recruits,
  seekers,
  workshops,
  broadcasts,
]

/**
 * Of two equal keys the later one wins. The special add routes must therefore stay below the
 * spread they refine, or posts would lose their type or job state.
 */
export const publishing: Area<typeof vavavor> = {
  ...publications('vovi/cxSzglAuction-api', auctions),
  ...publications('vovi/cxSzglLease-api', leases, {
    // The hall, which always sends its search text, lists everything; the map shows houses.
    where: ({ type }, input) => type === houseLease || 'keyword' in input,
    filters: {
      townName: ({ street }, town) => street === town,
      // A rent that is to be agreed is no number, and above nothing.
      rentMin: (lease, least) => !Number(least) || rentOf(lease) >= Number(least),
      // The upper limit is exclusive: with 1000 to 1500 asked, a house from 1000 is listed and one
      // from 1500 is not.
      rentMax: (lease, most) => rentOf(lease) < Number(most),
    },
    // The hall shows houses under another name than the stored type, which the condition above and
    // the add route still use.
    more: ({ type }) => ({ type: type === houseLease ? '租房信息' : type }),
  }),
  'POST vovi/cxSzglLease-api/add': publish(leases, { type: houseLease }),
  'GET vovi/cxVoviSzglOhterLease-api/detail': queryById(leases),
  'POST vovi/cxVoviSzglOhterLease-api/add': publish(leases, { type: '其他租赁' }),
  ...publications('vovi/cxVoviDgqRecruit-api', recruits),
  ...publications('vovi/cxVoviDgqJob-api', seekers),
  'POST vovi/cxVoviDgqJob-api/add': publish(seekers, { jobStatus: 'employmentWait' }),
  'GET vovi/cxVoviDgqJob-api/changeJobStatus': (
    { id, statusEnum }: { id: string; statusEnum: (typeof seekers)[number]['jobStatus'] },
    call,
  ) => {
    edit(seekers)({ id, jobStatus: statusEnum }, call)
  },
  ...publications('vovi/cxVoviDgqRichFarm-api', workshops),

  ...marking('vovi/cxVoviUserOperation-api', 'otherId'),
  'POST vovi/cxVoviUserOperation-api/read': ({ otherId }: { otherId: string }, { rows }) => {
    // The id comes without its kind, so the tables are searched in order and the first match is
    // counted.
    const read = tables.flatMap((table) => rows(table)).find(({ id }) => id === otherId)
    // An unknown id is passed over, and a post without a count goes to 1.
    if (read) read.previewCount = (read.previewCount ?? 0) + 1
  },
}
