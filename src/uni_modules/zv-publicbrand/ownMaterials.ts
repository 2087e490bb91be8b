/*
 * Turns the status of a material application into texts, tones and action labels, and carries out
 * two of the actions: opening the material and urging the platform.
 */
import { tapLock } from '@/mixins/tapLock'
import { openPage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { type MaterialApplication, publicBrandApi } from './api'

interface State {
  label: string
  title: string
  tone: string
  /** What can be done about it, from the list and from the detail. */
  action: string
  detailAction: string
}

const seen = { action: '查看商品', detailAction: '查看商品' }

/**
 * The keys are strings at run time, so status "4" finds the refused entry, whose two actions
 * differ.
 */
export const states: Record<string, State> = {
  1: { label: '申请中', title: '申请中', tone: 'var(--warning)', action: '催办处理', detailAction: '催办处理' },
  2: { label: '已通过', title: '已通过', tone: 'var(--success)', ...seen },
  3: { label: '已发放', title: '已发放', tone: 'var(--success)', ...seen },
  4: { label: '已驳回', title: '已拒绝', tone: 'var(--danger)', action: '查看理由', detailAction: '删除申请' },
}

/**
 * An empty dictionary text falls back to materialName too, not just a missing one.
 */
export const nameOf = ({ materialId_dictText, materialName }: Partial<MaterialApplication>) =>
  materialId_dictText || materialName

export const showMaterial = ({ materialId }: Partial<MaterialApplication>) =>
  openPage('./packageDetail', { query: { from: 1, itemId: materialId } })

/** Reminds the platform; the dialog closes whatever comes of it. */
export function urging(close: () => void) {
  // Made once per call of urging, so repeated taps on the returned function go through the same
  // lock.
  const { locked } = tapLock()
  return locked((id?: string) => $http.post(publicBrandApi.urge, { id }, null, { formData: true }).finally(close))
}
