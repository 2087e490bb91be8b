/*
 * Answers the requests for portal floors, mall pages and notices. Floors and mall pages are fixed
 * data sent as JSON text, while the notices are joined with what the caller has read. Reading
 * state goes through the helpers of the notices module, so listing and marking follow the same
 * rule.
 */
import type { floorApi } from '@/api/modules/floor'
import type { Area } from '../../call'
import { find, page } from '../../operations'
import { floorPages, mallPages } from './floors'
import { isRead, notices, noticeTypes, read } from './notices'

interface Position {
  positionId: string
}

const notice = 'module/default/notice/portal'

/**
 * The check with satisfies compares the handlers with the floor API but keeps their own inferred
 * types.
 */
export default {
  'GET module/default/floor/nl/floor-info': ({ positionId }: Position) => {
    const { title, list } = floorPages[positionId] ?? { title: '', list: [] }
    return { title, content: JSON.stringify({ list }) }
  },
  'GET module/default/mall/portal/page/admin/listPosition': () => mallPages.map(({ id, name }) => ({ id, name })),
  'GET module/default/mall/portal/page/admin/onePage': ({ positionId }: Position) => ({
    value: JSON.stringify({ list: mallPages.find(({ id }) => id === positionId)?.list ?? [] }),
  }),

  [`GET ${notice}/list-notice-type-by-terminal`]: () => noticeTypes,
  [`GET ${notice}/notice/page`]: page(notices, {
    others: ['terminalKey'],
    // Replaces the flag stored with the notice by one worked out for the caller, so two members
    // can see the same notice differently.
    more: (notice, call) => ({ isRead: isRead(notice, call) }),
  }),
  [`PUT ${notice}/notice/read`]: ({ id }: { id: string }, call) => read(find(call.rows(notices), id), call),
  [`PUT ${notice}/notice/read-all`]: ({ noticeTypeKey }: { noticeTypeKey: string }, call) => {
    for (const notice of call.rows(notices)) if (notice.noticeTypeKey === noticeTypeKey) read(notice, call)
  },
} satisfies Area<typeof floorApi>
