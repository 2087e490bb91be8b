import type { WorkBatch } from '@/api/modules/traceBatches'
import { type DetailRow, textRows } from '@/components/describe'

/** A batch with the names of what it refers to, as far as they are known. */
export interface NamedBatch extends WorkBatch {
  goodsName: string
  workName: string
  statusName: string
}

export const statusNames: Partial<Record<string, string>> = { 0: '待审核', 1: '正常', 2: '未通过', 3: '已完成' }

export const batchRows = (batch: Partial<NamedBatch>): DetailRow[] =>
  textRows({
    批次名称: batch.name,
    加工产品: batch.goodsName,
    溯源码数量: batch.applyNum,
    创建时间: batch.createTime,
    当前工序: batch.workName || batch.currentWorkFlowId,
    完工时间: batch.lateWorkTime || '暂无',
    当前状态: batch.statusName,
  })
