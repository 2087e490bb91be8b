/*
 * Describes emergencies and product recalls for regulators, each with a list, a card for one entry
 * and a detail view. Both kinds share the tabs and the wording of the status, and differ in the
 * word for a running event, which is passed in. The lists and detail views are completed by the
 * mixins in supervision, while the cards are mapped here from the records.
 */
import { textRows } from '@/components/describe'
import { type Emergency, type OrderedRecall, suyuanApi } from '../../api'
import type { EventCard } from './event-card.vue'
import { supervisionDetailMixin, supervisionListMixin } from './supervision'

/** The group's colour. */
const tabColor = '#428ffc'
const OVER = '已结束'

/**
 * The position in the array is the status sent: 全部 is 0 and sends an empty text, the running tab
 * sends '1' and 已结束 sends '2'. Reordering the names would change the queries.
 */
const statusTabs = (running: string) =>
  ['全部', running, OVER].map((name, status) => ({ name, query: { status: status ? String(status) : '' } }))

/**
 * Only 1 or '1' counts as running; any other status, even a missing one, reads as over.
 */
const statusOf = ({ status }: { status: number }, running: string) => (Number(status) === 1 ? running : OVER)

/**
 * A level that isn't listed, or none at all, gives undefined, so the card gets no level.
 */
const levels: Partial<Record<string, string>> = { high: '高', middle: '中', low: '低' }

export const emergencies = {
  list: () =>
    supervisionListMixin({
      url: suyuanApi.emergencyList,
      queryParam: { title: '', keyword: '' },
      search: { query: (title) => ({ title }) },
      tabs: statusTabs('响应中'),
      tabColor,
    }),

  card: (event: Emergency): EventCard => ({
    title: event.title,
    level: levels[event.level ?? ''],
    status: statusOf(event, '响应中'),
    about: event.remark,
    time: event.publishTime,
  }),

  // A function because supervisionDetailMixin reads the id of the current page at once; it has to
  // be called from the detail page.
  detail: () =>
    supervisionDetailMixin({
      url: suyuanApi.emergencyList,
      dictionaries: { warnType: 'source_warn_type' },
      formConfig: (event) =>
        textRows({
          事件名称: event.title,
          时间: event.publishTime,
          应急响应: event.title,
          事故类型: event.warnType_dictText,
          指挥机构: event.commandOrg_dictText,
          应急组织: event.responseOrg_dictText,
          事件描述: event.remark,
          机构职责: event.orgDuty,
          预警行动: event.warnAct,
          浏览人数: event.browseCount,
        }),
    }),
}

/**
 * Missing parts become empty but keep their space: 'A', nothing and 'C' give 'A', two spaces and
 * 'C'.
 */
const nameOf = ({ recallTime, subjectId_dictText, goods }: Partial<OrderedRecall>) =>
  [recallTime, subjectId_dictText, goods].map((part) => part ?? '').join(' ')

export const recalls = {
  list: () =>
    supervisionListMixin({
      url: suyuanApi.orderList,
      queryParam: { keyword: '' },
      search: { keyStorage: 'ZVSearchKey', query: (keyword) => ({ keyword }) },
      tabs: statusTabs('召回中'),
      tabColor,
    }),

  card: (recall: OrderedRecall): EventCard => ({
    title: nameOf(recall),
    status: statusOf(recall, '召回中'),
    about: recall.reason,
    time: recall.createTime,
  }),

  detail: () =>
    supervisionDetailMixin({
      url: suyuanApi.orderList,
      // The name is put together by the same nameOf as on the card, so both show the same title
      // for a recall.
      formConfig: (recall) =>
        textRows({
          名称: nameOf(recall),
          召回时间: recall.recallTime,
          企业名称: recall.subjectId_dictText,
          产品名称: recall.goods,
          召回批次: recall.batchId,
          召回数量: recall.recallCount,
          召回原因: recall.reason,
        }),
    }),
}
