import { fromJson, type Query } from '@/platform/address'
import { getStorage, setTabStorage } from '@/platform/storage'
import type { WlwDevice } from './api'

/** Browsers keep addresses, so the phone numbers of a record travel beside the address that holds the rest. */
const key = 'handedOver'

interface HandedOver {
  id: string
  phone?: string
  handlerPhone?: string
}

/** What the address of a screen says of the record that it is opened with. */
export function forAddress<Item extends HandedOver>({ phone, handlerPhone, ...item }: Item) {
  setTabStorage(key, { id: item.id, phone, handlerPhone })
  return item
}

/** The record that a screen was opened with; one without members when there is none. */
export function fromAddress<Item extends HandedOver = WlwDevice>(text: Query[string]): Partial<Item> {
  const item = fromJson<Item>(text)
  const numbers = getStorage<HandedOver>(key)
  return { ...item, ...(numbers && numbers.id === item?.id && numbers) } as Partial<Item>
}
