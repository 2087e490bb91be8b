/*
 * Describes the list, the detail view and the release form of enforcement records for regulators.
 * Records may carry only codes for the enterprise and the type of enforcement, so the list loads
 * both dictionaries and adds the texts to each page of records. The detail view leaves that to
 * supervisionDetailMixin, and the release form uses the same dictionaries for its selects.
 */
import { askPlainly, type DetailDescription, type ListDescription, type Release, textRows } from '@/components/describe'
import type { RowsPath } from '@/api/path'
import { dictMixin } from '@/mixins/dictMixin'
import { textsOf } from '@/utils/object'
import { recordsIn } from '@/utils/recordsIn'
import { type EnforcementRecord, suyuanApi } from '../../../api'
import { supervisionDetailMixin, supervisionListMixin, withTexts } from '../supervision'

/**
 * The keys must be the record's members, since withTexts builds the name of the text from them:
 * executeType gives executeType_dictText.
 */
const dictionaries = {
  executeType: 'source_execute_type',
  subjectId: 'cx_cyzt_enterprise,enterprise_name,id',
}

export const enforcement = {
  list(): ListDescription<EnforcementRecord> {
    const { getDictMap } = dictMixin()
    const ask = askPlainly()

    // Both maps are needed before any record can be named, so a failed lookup also fails the page.
    async function loadTexts() {
      const executeType = await getDictMap(dictionaries.executeType)
      return { executeType, subjectId: await getDictMap(dictionaries.subjectId) }
    }

    return supervisionListMixin({
      url: suyuanApi.enforcementList,
      queryParam: { subjectId: '', keyword: '' },
      addUrl: './release',
      // This replaces the plain ask that supervisionListMixin sets, because the list's own members
      // are spread last there. Inside, ask means the constant above and not this method, so it
      // doesn't call itself.
      async ask<Row>(url: RowsPath<Row>, query: Record<string, unknown>, quiet?: boolean) {
        const names = await loadTexts()
        const page = await ask(url as RowsPath<Row & object>, query, quiet)
        // The rest of the page is kept and only its records are replaced. A text the record brings
        // wins over the dictionary, and an unknown code gives an empty text.
        return { ...page, records: recordsIn(page).map((record) => withTexts(record, names)) }
      },
    })
  },

  detail: (): DetailDescription<EnforcementRecord> =>
    supervisionDetailMixin({
      url: suyuanApi.enforcementList,
      dictionaries,
      formConfig: (record) => [
        ...textRows({
          企业名称: record.subjectId_dictText,
          执法类型: record.executeType_dictText,
          执法原因: record.executeReason,
          执法结果: record.executeResult,
        }),
        { title: '图片上传', pictures: record.image },
      ],
    }),

  release: {
    url: suyuanApi.enforcementRelease,
    list: [
      { label: '企业名称', prop: 'subjectId', type: 'select', field: dictionaries.subjectId, required: true },
      { label: '执法类型', prop: 'executeType', type: 'select', field: dictionaries.executeType, required: true },
      { label: '执法原因', prop: 'executeReason', type: 'textarea', required: true },
      { label: '执法结果', prop: 'executeResult', type: 'textarea', required: true },
      { label: '上传照片', prop: 'image', type: 'upload', required: true },
    ],
    // The upload field holds a list, but the body carries the pictures as one text joined by
    // commas.
    toBody: ({ image, ...record }: { image: string[] }) => ({ ...record, image: textsOf(image).join() }),
  } satisfies Release,
}
