/*
 * Holds the menu for work on pests: a tile for each task, marked with the role it is meant for. A
 * role is a number, its position in `pestRoles`, so that array, `PestRole` and the entries have to
 * change together. `farmersOnly` names tiles by their titles, which holds only while its texts are
 * spelled exactly as in `iconList`.
 */
import type { Component } from 'vue'
import Bell from '~icons/tabler/bell'
import Bug from '~icons/tabler/bug'
import BugOff from '~icons/tabler/bug-off'
import Bulb from '~icons/tabler/bulb'
import ClipboardList from '~icons/tabler/clipboard-list'
import FileText from '~icons/tabler/file-text'
import History from '~icons/tabler/history'
import MessageReport from '~icons/tabler/message-report'
import Microscope from '~icons/tabler/microscope'
import Plant from '~icons/tabler/plant-2'
import Seedling from '~icons/tabler/seedling'
import Spray from '~icons/tabler/spray'
import type { Tone } from '@/utils/tilePicture'

/** In which capacity the user works on pests: the position of his role here. */
export const pestRoles = ['bch_regulator', 'bchServiceWorker', 'bch_two_worker', 'farmer'] as const

/**
 * An index into `pestRoles`: 'farmer' stands at 3, so `role: 3` marks the farmer's tiles. A role
 * inserted before others shifts their numbers, and a fifth one needs 4 added here.
 */
export type PestRole = 0 | 1 | 2 | 3

interface Entry {
  role: PestRole
  /**
   * Doesn't identify an entry: '新调入苗木登记和复检报备表' appears for role 2 and for role 0. The path differs
   * in every entry.
   */
  title: string
  /** Below the area's folder. */
  path: string
  /**
   * The imported component itself, not a name to be looked up.
   */
  icon: Component
  tone: Tone
}

export const iconList: Entry[] = [
  { role: 3, title: '病虫害防治作业报告记录', path: 'preventionRecord', icon: ClipboardList, tone: 'green' },
  { role: 3, title: '信息通知', path: 'farmer/noticeList', icon: Bell, tone: 'orange' },
  { role: 3, title: '虫情信息发布表', path: 'farmer/alienFeedBack', icon: MessageReport, tone: 'red' },
  { role: 3, title: '虫情信息发布记录', path: 'farmer/alienPestMonitor', icon: Bug, tone: 'violet' },

  { role: 1, title: '选择工作对象', path: 'worker1/workObject', icon: Spray, tone: 'green' },
  { role: 1, title: '填写记录', path: 'worker1/workRecords', icon: History, tone: 'blue' },

  { role: 2, title: '虫情信息发布处理表', path: 'worker2/plantDiseaseList', icon: BugOff, tone: 'red' },
  { role: 2, title: '新调入苗木登记和复检报备表', path: 'worker2/newTree', icon: Seedling, tone: 'green' },
  { role: 2, title: '重大农业植物疫情监测报表', path: 'worker2/plantMonitor', icon: Microscope, tone: 'blue' },
  { role: 2, title: '红火蚁定点检测报表', path: 'worker2/redFireAnt', icon: Bug, tone: 'orange' },
  { role: 2, title: '农业植物疫情防控报表', path: 'worker2/plantPrevetion', icon: Plant, tone: 'teal' },

  { role: 0, title: '病虫害防治作业报表管理', path: 'preventionReport', icon: FileText, tone: 'green' },
  { role: 0, title: '虫情信息发布管理', path: 'government/alienPestMonitor', icon: BugOff, tone: 'red' },
  { role: 0, title: '新调入苗木登记和复检报备表', path: 'government/newTreeList', icon: Seedling, tone: 'teal' },
  { role: 0, title: '重大农业植物疫情监测表', path: 'government/plantMonitorList', icon: Microscope, tone: 'blue' },
  { role: 0, title: '红火蚁定点监测报表', path: 'government/redFireAntList', icon: Bug, tone: 'orange' },
  { role: 0, title: '农业植物疫情防控报表', path: 'government/plantPrevetionList', icon: Plant, tone: 'green' },
  { role: 0, title: '病虫害测报总管理', path: 'government/pestMonitorManage', icon: Bulb, tone: 'violet' },
]

/** Farms report for themselves, so a user signed in for an enterprise doesn't see these. */
export const farmersOnly = ['病虫害防治作业报告记录', '信息通知']
