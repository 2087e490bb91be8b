import { fromJson, type Query, type QueryValue } from '@/platform/address'
import { openPage, usePage } from '@/platform/pages'
import type { WlwDevice } from './api'

interface HandedOver {
  phone?: string
  handlerPhone?: string
  /** An account may be named after its phone number. */
  createBy?: string
}

/** Opens a screen with a record. Browsers keep addresses, so its phone numbers travel beside the address. */
export function openWith(
  url: string,
  name: string,
  { phone, handlerPhone, createBy, ...record }: HandedOver,
  query?: Record<string, QueryValue>,
) {
  openPage(url, { query: { ...query, [name]: record } }).emit('numbers', { phone, handlerPhone, createBy })
}

/** The record that a screen was opened with; one without members when there is none. */
export function openedWith<Item extends HandedOver = WlwDevice>(text: Query[string]) {
  const record = fromJson<Item>(text) ?? ({} as Partial<Item>)
  usePage().opener.on<HandedOver>('numbers', (numbers) => Object.assign(record, numbers))
  return record
}
