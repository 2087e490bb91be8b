import { type Call, Refusal } from './call'
import { enterprises } from './data/producers'
import { find } from './operations'

/** The enterprise of the person who asks; what belongs to another one can't be changed. */
export function mySubject(call: Call, subjectId = call.me.enterpriseId) {
  if (!subjectId || subjectId !== call.me.enterpriseId) throw new Refusal('没有该主体的操作权限')
  return find(call.rows(enterprises), subjectId)
}
