import { type Call, type Handler, Refusal } from './call'
import { enterprises, farmers } from './data/producers'
import { find } from './operations'
import { people } from './people'

/** The enterprise of the person who asks; what belongs to another one can't be changed. */
export function mySubject(call: Call, subjectId?: string) {
  const { enterpriseId } = call.me
  if (!enterpriseId || (subjectId && subjectId !== enterpriseId)) throw new Refusal('没有该主体的操作权限')
  return find(call.rows(enterprises), enterpriseId)
}

/** Who asks about himself: a visitor is nobody, but whose token has run out is led to the login. */
export const asker = (call: Call) => (call.request.headers?.['x-access-token'] ? call.me : undefined)

/** A question that names neither an enterprise nor a record is about one's own: the voice opens screens without saying whose. */
export const mineUnlessNamed =
  <Answer>(handler: Handler<Answer>): Handler<Answer> =>
  (input, call) =>
    handler(input.subjectId || input.id ? input : { ...input, subjectId: asker(call)?.enterpriseId ?? 'none' }, call)

/** What the farm or the firm that a member runs is called by now. */
export function producerName(memberId: string, { rows }: Pick<Call, 'rows'>) {
  const { farmerId, enterpriseId } = rows(people).find(({ id }) => id === memberId) ?? {}
  const farmer = rows(farmers).find(({ id }) => id === farmerId)
  return farmer?.farmerName ?? rows(enterprises).find(({ id }) => id === enterpriseId)?.enterpriseName
}
