import { type MaybeRefOrGetter, toValue } from 'vue'
import { accountApi, type EnterpriseRole, type FarmerRole, type Producer } from '@/api/modules/member'
import type { Path } from '@/api/path'
import { $http, type RequestOptions } from '@/utils/http'
import { keptRecord } from './keptRecord'

export type RoleInfo = EnterpriseRole & FarmerRole
export type RoleType = Producer['type']

export const ENTERPRISE = 1
export const FARMER = 2

const roleInfoApi: Partial<Record<RoleType, Path<RoleInfo>>> = {
  [ENTERPRISE]: 'enterprise/report/getLoginEnterprise',
  [FARMER]: 'farmer/report/getLoginFarmer',
}

/** The enterprise or farm that the member runs; a member without one has no record to read. */
export function roleRecord(type: MaybeRefOrGetter<RoleType>) {
  async function read(options?: RequestOptions): Promise<Partial<RoleInfo>> {
    const path = roleInfoApi[toValue(type)]
    if (!path) return {}
    const { result } = await $http.get(path, undefined, null, options)
    return result ?? {}
  }

  return keptRecord<RoleInfo>({
    read,
    /** The back end takes the whole record, which other screens change too. */
    async write(changes, options) {
      const path = toValue(type) === ENTERPRISE ? accountApi.enterpriseEdit : accountApi.editRole
      return $http.put(path, { ...(await read(options)), ...changes }, null, options)
    },
  })
}

/** What the member is as a producer, with a `type` that is always a number. */
export async function askProducer() {
  const { result } = await $http.get(accountApi.getRole)
  return { ...result, type: Number(result?.type ?? 3) } as Producer
}
