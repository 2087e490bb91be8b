/*
 * Looks up who is signed in and carries that into the answers of an application. `ownFirm` answers
 * a firm's name and number, while `fillApplicant` writes a person's name, number and phone under
 * the keys its caller gives. Both rest on the login's type, 1 for a firm and 2 for a person here.
 */
import { $isZlb } from '@/api/config'
import type { HostUser } from '@/api/modules/account'
import { fillIn } from '@/mixins/fillIn'
import { getStorage } from '@/platform/storage'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { ifAnswered } from '@/utils/reply'
import { encForPhone } from '@/utils/zlbUtils'
import { digitalFinanceApi } from '../api'
import type { Answers } from './answers'

async function producer() {
  const { result } = await $http.get(digitalFinanceApi.getLoginNameNum)
  // A missing or unreadable type becomes NaN, which matches neither 1 nor 2, so such a login fills
  // in nothing.
  return { ...result, type: Number(result?.type) }
}

/** The firm that is signed in, if it is one. */
export async function ownFirm() {
  const { type, name = '', number = '' } = await producer()
  return type === 1 ? { name, number } : undefined
}

/** Fills in who is signed in. Inside the host these fields stand fixed, and only their masks can be read. */
export function fillApplicant({ values, masks }: Answers, fields: { name: string; number: string; phone: string }) {
  const host = ($isZlb && getStorage<HostUser>('zlbUserInfo')) || undefined

  // An empty value leaves answer and mask alone. Without a mask of its own a value serves as its
  // mask, so inside the host the field still gets one.
  function fill(field: keyof typeof fields, value: string | undefined, mask = value) {
    if (!value) return
    fillIn(values, { [fields[field]]: value })
    if (host && mask) masks[fields[field]] = mask
  }

  async function fromLogin() {
    const { type, name, number } = await producer()
    if (type !== 2) return
    fill('name', name, host?.userNameEnc)
    fill('number', number, host?.idNoEnc)
  }

  async function fromRecord() {
    const { result } = await $http.get(digitalFinanceApi.getRoles)
    const isFirm = recordsIn(result).some(({ roleCode }) => roleCode === 'WLW_ENT')
    const path = isFirm ? digitalFinanceApi.getEnterpriseInfo : digitalFinanceApi.getFarmerInfo
    const { result: record } = await $http.get(path)
    if (isFirm) fill('name', record?.contacts, host?.userNameEnc)
    fill('phone', record?.phone, encForPhone(record?.phone))
    fill('number', host?.idNo, host?.idNoEnc)
  }

  // Both lookups run side by side, so neither may count on what the other has filled in.
  return Promise.all([fromLogin(), fromRecord()].map(ifAnswered))
}
