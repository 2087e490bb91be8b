/*
 * Breaks the browser's storage in three ways after a first value was written normally, then
 * expects write, read and removal to keep working, so that the value from before the failure must
 * not come back.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { getStorage, removeStorage, setStorage } from '@/platform/storage'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

const refuse = () => {
  throw new DOMException('refused')
}

test.each([
  ['blocked', () => vi.spyOn(window, 'localStorage', 'get').mockImplementation(refuse)],
  ['absent', () => vi.stubGlobal('localStorage', null)],
  ['full', () => vi.spyOn(Storage.prototype, 'setItem').mockImplementation(refuse)],
])('with the browser’s storage %s the app keeps its values to itself', (_, spoil) => {
  setStorage('token', 'old')
  spoil()
  setStorage('token', 'new')
  expect(getStorage('token')).toBe('new')
  removeStorage('token')
  expect(getStorage('token')).toBe('')
})
