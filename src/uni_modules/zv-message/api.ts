import { noChange } from '@/api/path'

export const messageApi = {
  noticeType: '/module/default/notice/portal/list-notice-type-by-terminal',
  messageList: '/module/default/notice/portal/notice/page',
  messageRead: noChange('/module/default/notice/portal/notice/read'),
  messageReadAll: noChange('/module/default/notice/portal/notice/read-all'),
} as const

export interface Notice {
  id: string
  /** "PLATFORM_NOTICE" or another type. */
  noticeType: string
  title: string
  content: string
  image?: string
  createTime: string
  isRead: boolean
  /** JSON text of the `ClickEffect` that a tap follows. */
  relationInfo?: { _clickEffect?: string }
}
