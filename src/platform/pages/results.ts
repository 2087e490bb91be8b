import type { Told } from '../channel'
import { getStorage, onStorageChange, removeStorage, setTabStorage } from '../storage'
import type { Way } from './openPages'

/** What screens have handed back to a page that the phone had ended beneath them, by the names of its ways there. */
const resultsKey = (from: string) => `${from} results`
const resultsFor = (from: string) => getStorage<Record<string, Told[]>>(resultsKey(from)) || {}

export function handBack({ from, name }: Way, result: Told) {
  const { [name]: earlier = [], ...others } = resultsFor(from)
  setTabStorage(resultsKey(from), { ...others, [name]: [...earlier, result] })
}

/** Gives them once. */
export function takeResultsOf({ from, name }: Way) {
  const { [name]: found = [], ...others } = resultsFor(from)
  if (found.length) setTabStorage(resultsKey(from), others)
  return found
}

export const onResults = ({ from }: Way, changed: () => void) => onStorageChange(resultsKey(from), changed)
export const forgetResults = (from: string) => removeStorage(resultsKey(from))
