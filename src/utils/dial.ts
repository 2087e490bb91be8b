import { $isZlb } from '@/api/config'
import { makePhoneCall } from '@/platform/device'
import { takePhone } from './zlbUtils'

/** Calls a number; inside the government-service host the host does it. */
export function dial(phone: string) {
  if ($isZlb) void takePhone(phone)
  else makePhoneCall(phone)
}
