/*
 * Builds the lists, cards and detail pages for work notices and disaster warnings. Lists and cards
 * are matched by position with `tabs`, so a change of order there has to be made in `cards` too.
 * Both lists send the same fixed query terms and can be narrowed by days.
 */
import { detailOf, type ListDescription, textRows } from '@/components/describe'
import { dayFilter, daysToQuery } from '@/components/list/dayFilter'
import { withUnit } from '@/utils/object'
import { bch, type DisasterWarning, type WorkNotice } from './api'
import type { NoteContent } from './note-card.vue'
import { browsed } from './reports'

const tabs = [
  { name: '作业通知', url: bch.workbchDeisaterInfo, detailUrl: './noticeDetail1' },
  { name: '灾情预警通知', url: bch.bchDisasterWarning, detailUrl: './noticeDetail2' },
]

export const notices = {
  /** The same list for both kinds. */
  lists: tabs.map(({ url, detailUrl }): ListDescription<WorkNotice | DisasterWarning> => ({
    ...browsed,
    url,
    detailUrl,
    tabs,
    elderTabSize: 17,
    queryParam: { diseaseType: '', noticeTypeKey: 'WORK_WARNING' },
    filters: [dayFilter],
    // Passes on the days alone; a further filter would have no effect until its choice is added
    // here.
    toQuery: ({ days }) => daysToQuery(days),
  })),

  /** What a card says in each tab. */
  cards: [
    ({ disasterType, level, createBy, createTime, address }) => ({
      title: disasterType,
      warning: `${withUnit(level, '级')} 红色预警`,
      lines: [[createBy, createTime], [address]],
    }),
    ({ reportMan, createTime, disasterType, town, village }) => ({
      title: reportMan,
      time: createTime,
      lines: [[['灾害类型', disasterType]], [['所属乡镇', town]], [['所属乡村', village]]],
    }),
  ] as ((record: Partial<WorkNotice & DisasterWarning>) => NoteContent)[],

  // Reads from the same address as the list of its tab, whereas `warningDetail` has one of its
  // own.
  workDetail: () =>
    detailOf({
      url: bch.workbchDeisaterInfo,
      formConfig: (notice) =>
        textRows({
          病虫害类型: notice.disasterType,
          灾情等级: notice.level,
          发布者: notice.createBy,
          发布时间: notice.createTime,
          地点: notice.address,
        }),
    }),

  warningDetail: () =>
    detailOf({
      url: bch.bchDisasterWarningDetail,
      formConfig: (warning) =>
        textRows({
          上报人: warning.reportMan_dictText,
          服务组织名称: warning.orgName,
          灾害类型: warning.disasterType,
          灾情等级: warning.disasterLevel,
          所属乡镇: warning.town,
          所属乡村: warning.village,
          '灾情预测范围（亩）': areaOf(warning),
          '灾情持续时间（天）': warning.continueTime,
          防治措施: warning.step,
          上报时间: warning.reportTime,
        }),
    }),
}

/**
 * 10 and 25 give "10亩 - 25亩". If either bound is undefined the text is empty, but a bound of 0 is
 * shown. Being a `const`, it can stand below its use only because `formConfig` runs after the
 * module has loaded.
 */
const areaOf = ({ minArea, maxArea }: Partial<DisasterWarning>) =>
  minArea === undefined || maxArea === undefined ? '' : `${minArea}亩 - ${maxArea}亩`
