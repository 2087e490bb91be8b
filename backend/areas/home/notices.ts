/*
 * Holds the sample notices and remembers which member has read which. A notice counts as read if
 * it is old enough to be read for everybody, or if there is a reading by the caller. Marking adds
 * a reading and leaves the notice itself untouched, so one member's reading does not affect
 * another's.
 */
import type { ClickEffect } from '@/api/modules/floor'
import type { Notice } from '@/uni_modules/zv-message/api'
import { pick, roughen, rows } from '../../data/sample'
import type { Call } from '../../call'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

export const noticeTypes = [
  { key: 'PLATFORM', name: '平台通知' },
  { key: 'SERVICE', name: '服务提醒' },
]

interface Sample {
  title: string
  content: string
  effect: ClickEffect
}

const still: ClickEffect = { type: 'NOT_CLICK' }
const confirmation = '请及时在“我的服务”中查看并确认。'

/**
 * The keys must equal those of noticeTypes, since the notices below look up their text by type.
 */
const samples: Record<string, Sample[]> = {
  PLATFORM: [
    {
      title: '平台新增语音找服务',
      content: '点击查看详情，如有疑问请联系在线客服。',
      effect: { type: 'INNER_LINK', innerLinkType: 'NewsLinkOption_SINGLE', innerLinkId: '10001' },
    },
    {
      title: '夜间降温，请做好大棚保温',
      content: '点击查看未来一周的天气。',
      effect: { type: 'CUSTOM_PAGE', customPage: 'KAV-气象服务' },
    },
    { title: '系统维护通知', content: '今晚23点至次日1点暂停服务，请提前保存内容。', effect: still },
  ],
  SERVICE: [
    { title: '您申请的家政服务已被接受', content: confirmation, effect: still },
    { title: '溯源码申请审核通过', content: confirmation, effect: still },
    { title: '您收藏的岗位有更新', content: confirmation, effect: still },
  ],
}

/**
 * The types alternate, and halving the index moves through each type's texts one by one: index 5
 * is a SERVICE notice with the third text. The six newest start unread, and every third has a
 * picture. The click effect is stored as JSON text.
 */
export const notices: (Notice & { noticeTypeKey: string })[] = rows(24, (index) => {
  const noticeTypeKey = index % 2 ? 'SERVICE' : 'PLATFORM'
  const { title, content, effect } = pick(samples[noticeTypeKey], Math.floor(index / 2))
  return {
    id: String(12101 + index),
    noticeTypeKey,
    noticeType: `${noticeTypeKey}_NOTICE`,
    title,
    content,
    image: index % 3 ? '' : picture(index % 2 ? 'people' : 'banner', `notice-${index}`),
    createTime: daysAgo(index),
    isRead: index > 5,
    relationInfo: { _clickEffect: JSON.stringify(effect) },
  }
})

/** What members have read beside the notices that are old to everybody. */
const readings: { notice: string; reader: string }[] = []

/**
 * Without a known person the reader is undefined, so only the notice's own flag counts.
 */
export const isRead = ({ id, isRead }: Notice, { person, rows }: Call) =>
  isRead || rows(readings).some(({ notice, reader }) => notice === id && reader === person?.id)

export function read(notice: Notice, call: Call) {
  const reader = call.me.id
  // Checking first keeps readings to one for each member and notice, however often it is marked.
  if (!isRead(notice, call)) call.rows(readings).push({ notice: notice.id, reader })
}

// The oldest one has been there for years.
roughen(notices[22], {
  title: '关于2019年度紫茎禾芷种植大户补贴资金发放及银行账户信息核对有关事项的通知',
  createTime: '2019-03-05 08:30:00',
})
// This is id 12108; whoever shows notices must cope with null in these three fields.
roughen(notices[7], { content: null, image: null, relationInfo: null })
