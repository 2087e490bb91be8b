/*
 * Serves the lists of emergencies, recalls and enforcements, and takes new enforcement records.
 * Stored ids and dictionary keys are paired with lookups for their names.
 */
import type { suyuanApi } from '@/uni_modules/app-suyuan/api'
import { type Area, Refusal } from '../../call'
import { enterprises } from '../../data/producers'
import { inDictionary } from '../../dictionaries'
import { add, nameIn, page } from '../../operations'
import { timeText } from '../../time'
import { emergencies, enforcements, recalls } from './events'

/**
 * Shared by two lists, and named like the column it resolves so that the shorthand works.
 */
const subjectId = nameIn(enterprises, 'enterpriseName')

export const supervision: Area<typeof suyuanApi> = {
  'GET source/cxSourceResponse-api/list': page(emergencies, {
    search: ['title'],
    names: { warnType: inDictionary('source_warn_type') },
  }),
  'GET source/cxSourceRecall-api/list': page(recalls, { names: { subjectId } }),
  'GET source/cxSourceExecute-api/list': page(enforcements, {
    names: { subjectId, executeType: inDictionary('source_execute_type') },
  }),
  'POST source/cxSourceExecute-api/add': add(enforcements, (_, { me }) => {
    // Thrown before the callback returns any fields; the time of a record comes from the server's
    // clock.
    if (!me.memberRoles.includes('WLW_GOV_DISTRICT')) throw new Refusal('仅监管人员可以发布执法记录')
    return { executeTime: timeText() }
  }),
}
