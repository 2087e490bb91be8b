import type { ClickEffect } from '@/api/modules/floor'
import type { Notice } from '@/uni_modules/zv-message/api'
import { pick, roughen, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

export const noticeTypes = [
  { key: 'PLATFORM', name: '平台通知' },
  { key: 'SERVICE', name: '服务提醒' },
]

const effects: ClickEffect[] = [
  { type: 'INNER_LINK', innerLinkType: 'NewsLinkOption_SINGLE', innerLinkId: '10001' },
  { type: 'CUSTOM_PAGE', customPage: 'KAV-气象服务' },
  { type: 'NOT_CLICK' },
]

export const notices: (Notice & { noticeTypeKey: string })[] = rows(24, (index) => {
  const isPlatform = index % 2 === 0
  return {
    id: String(12101 + index),
    noticeTypeKey: isPlatform ? 'PLATFORM' : 'SERVICE',
    noticeType: isPlatform ? 'PLATFORM_NOTICE' : 'SERVICE_NOTICE',
    title: isPlatform
      ? pick(['平台新增语音找服务', '禾芷种苗补贴开始申领', '系统维护通知'], index / 2)
      : pick(['您申请的家政服务已被接受', '溯源码申请审核通过', '您收藏的岗位有更新'], (index - 1) / 2),
    content: isPlatform ? '点击查看详情，如有疑问请联系在线客服。' : '请及时在“我的服务”中查看并确认。',
    image: index % 3 ? '' : picture(isPlatform ? 'banner' : 'people', `notice-${index}`),
    createTime: daysAgo(index),
    isRead: index > 5,
    relationInfo: { _clickEffect: JSON.stringify(pick(effects, index)) },
  }
})

// The oldest one has been there for years.
roughen(notices[22], {
  title: '关于2019年度紫茎禾芷种植大户补贴资金发放及银行账户信息核对有关事项的通知',
  createTime: '2019-03-05 08:30:00',
})
roughen(notices[7], { content: null, image: null, relationInfo: null })
