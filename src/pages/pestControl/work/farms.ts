import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { bch } from '../api'

/** The farm with this prevention code, and what else belongs to the household. */
export async function farmsOf(code: string | undefined) {
  const options = { formData: true }
  const { result } = await $http.get(bch.preventCodeList, { id: code }, null, options)
  const farms = recordsIn(result)
  return { farmer: farms.find(({ id }) => id === code), farms }
}
