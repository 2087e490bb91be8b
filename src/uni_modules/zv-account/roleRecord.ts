import { type Ref, toValue } from 'vue'
import { $http } from '@/utils/http'
import { accountApi, type EnterpriseRole, type FarmerRole, type Producer } from './api'
import { keptRecord } from './keptRecord'

export type RoleInfo = EnterpriseRole & FarmerRole
export type RoleType = Producer['type']

export const ENTERPRISE = 1
export const FARMER = 2

const roleInfoApi: Partial<Record<RoleType, string>> = {
  [ENTERPRISE]: 'enterprise/report/getLoginEnterprise',
  [FARMER]: 'farmer/report/getLoginFarmer',
}

/** The enterprise or farm that the member runs; a member without one has no record to read. */
export function roleRecord(type: RoleType | Ref<RoleType>) {
  return keptRecord<RoleInfo>({
    read() {
      const path = roleInfoApi[toValue(type)]
      return path ? $http.get<RoleInfo>(path) : undefined
    },
    write(patch, record) {
      const path = toValue(type) === ENTERPRISE ? accountApi.enterpriseEdit : accountApi.editRole
      // What was typed is saved by the tap that leaves the field; a mask would catch that tap.
      return $http.put(path, record, null, { showLoading: Object.keys(patch).length > 0 })
    },
  })
}

/** What the member is as a producer, with a `type` that is always a number; none when the answer fails. */
export async function askProducer() {
  const reply = await $http.get<Producer | null>(accountApi.getRole).catch(() => undefined)
  return reply && ({ ...reply.result, type: Number(reply.result?.type ?? 3) } as Producer)
}
