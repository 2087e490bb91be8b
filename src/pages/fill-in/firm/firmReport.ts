import { storedRecord } from '@/components/describe'
import { $http } from '@/utils/http'
import type { FirmReportPaths } from '../api'
import { reportForm } from '../reports'

interface Report {
  id: string
  type: string
}

interface Ways<Form> {
  take?: (report: Form) => void
  /** The report as it is sent. */
  toSend?: (form: Form) => Form | Promise<Form>
}

/** How an enterprise's report is found, saved and left. */
export function firmForm<Form extends Report>(
  form: Form,
  { list, add, edit }: FirmReportPaths,
  { take, toSend = (report) => report }: Ways<Form> = {},
) {
  return {
    ...reportForm(() => (form.id ? '修改成功!' : '添加成功!')),
    form,
    load: storedRecord(form, list, { query: { type: form.type }, take }),
    async save() {
      const report: object = await toSend(form)
      return form.id ? $http.put(edit, { ...report }) : $http.post(add, { ...report })
    },
  }
}

/** How the lists of an enterprise's reports are read. */
export const firmList = ({ list }: FirmReportPaths, type: string) => ({
  url: list,
  queryParam: { id: '', type },
  pullDown: true,
  emptyText: '暂无数据',
  endText: '没有更多了',
})
