/*
 * Handles local services from offer to finished application. A service is listed while its
 * upStatus is upIng and it lies in the asked ring; applying copies its fields into a new
 * application. The publisher then agrees or refuses through answer, which first checks that the
 * applicant has not withdrawn, while the applicant revokes through settle directly. Both change
 * the stored row in place, so the lists show the new state at once.
 */
import type { ServiceApplication, vavavor } from '@/api/modules/farmerServices'
import { type Area, type Call, Refusal } from '../../call'
import { distance } from '../../distance'
import { add, edit, find, page, queryById } from '../../operations'
import { lifeServices, serviceApplications, serviceFields } from './services'

/**
 * Decides both what the list shows and what can still be applied for.
 */
const isOffered = ({ upStatus }: { upStatus: string }) => upStatus === 'upIng'

interface Ring {
  lat?: string
  lon?: string
  minDistance?: string
  maxDistance?: string
}

/** Services within the ring around the asked place, in metres; around an unknown place is only everywhere. */
function inRing(service: { lat: string; lon: string }, { minDistance, maxDistance, ...from }: Ring) {
  // Missing or empty bounds become 0 and 1,000,000 metres, and that pair stands for everywhere.
  // Without a place, a request for up to 5000 metres therefore finds nothing, while one without
  // bounds finds all.
  const [least, most] = [Number(minDistance || 0), Number(maxDistance || 1e6)]
  if (!from.lat || !from.lon) return !least && most >= 1e6
  const metres = distance({ lat: from.lat, lon: from.lon }, service) * 1000
  return metres >= least && metres <= most
}

/** Moves an application on. */
const settle = (state: Partial<ServiceApplication>) => (input: { id: string }, call: Call) => {
  // Overwrites just the fields in state, so revoking leaves acceptStatus as it was.
  Object.assign(find(call.rows(serviceApplications), input.id), state)
}

/** The publisher's answer, which is late once the applicant has given up. */
const answer = (state: Partial<ServiceApplication>) => (input: { id: string }, call: Call) => {
  // Must come before settle, which would otherwise overwrite the withdrawal with the answer.
  if (find(call.rows(serviceApplications), input.id).status === 'revoke') throw new Refusal('对方已撤销申请')
  settle(state)(input, call)
}

/** What an application copies from its service. */
function fieldsOf(serviceId: string, { rows }: Call) {
  // Read at the moment of applying, so a price changed later does not alter applications already
  // made.
  const service = find(rows(lifeServices), serviceId)
  if (!isOffered(service)) throw new Refusal('该服务已结束')
  return serviceFields(service)
}

const path = 'vovi/cxVoviFwtjService-api'

export const serving: Area<typeof vavavor> = {
  [`GET ${path}/page`]: page(lifeServices, {
    // The ring's two distances are not fields of a service; they are used here and named again
    // under others.
    where: (service, input) => isOffered(service) && inRing(service, input),
    others: ['minDistance', 'maxDistance'],
  }),
  [`GET ${path}/publishPage`]: page(lifeServices, { mine: true }),
  [`GET ${path}/detail`]: queryById(lifeServices),
  [`POST ${path}/add`]: add(lifeServices, () => ({ upStatus: 'upIng' })),
  [`GET ${path}/cancel`]: ({ id }: { id: string }, call) => {
    // The service keeps its row and merely leaves the public list, because its upStatus is no
    // longer upIng.
    edit(lifeServices)({ id, upStatus: 'cancelDown' }, call)
  },
  // Here id means the service, so it is passed on as serviceId, the name under which an
  // application holds it.
  [`GET ${path}/detailApplyPage`]: ({ id, ...paging }: { id: string }, call) =>
    page(serviceApplications)({ ...paging, serviceId: id }, call),

  [`GET ${path}/applyPage`]: page(serviceApplications, { mine: true }),
  [`GET ${path}/applyDetail`]: queryById(serviceApplications),
  [`POST ${path}/toApply`]: add(serviceApplications, ({ serviceId }: { serviceId: string }, call) => ({
    ...fieldsOf(serviceId, call),
    status: 'applyOk',
    acceptStatus: 'wait',
  })),
  [`GET ${path}/agree`]: answer({ acceptStatus: 'accept', status: 'inService' }),
  [`GET ${path}/refuse`]: answer({ acceptStatus: 'refuse', status: 'refuse' }),
  [`GET ${path}/revoke`]: settle({ status: 'revoke' }),
}
