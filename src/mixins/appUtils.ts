import type { UserInfo } from '@/api/modules/account'
import { copyText, makePhoneCall, openAddress } from '@/platform/device'
import type {} from '@/platform/hosts'
import { openPage, relaunch, replacePage, switchTab } from '@/platform/pages'
import { Refusal } from '@/platform/refusal'
import { getStorage, setStorage } from '@/platform/storage'
import { formatTime, readDate, type Time } from '@/utils/DateUtil'
import { $msg } from '@/utils/feedback'
import { ownInfo } from '@/utils/member'
import { changeUrl } from '@/utils/UrlUtil'
import * as zlbUtils from '@/utils/zlbUtils'

export { getLocation } from '@/platform/location'
export { goBack as back, setTitle } from '@/platform/pages'
export { getStorage, removeStorage, setStorage } from '@/platform/storage'
export { makePhoneCall as callPhone } from '@/platform/device'
export { $msg as msg } from '@/utils/feedback'
export { changeUrl } from '@/utils/UrlUtil'

type Query = Record<string, unknown>

export const linkTo = (path: string, query?: Query) => openPage(changeUrl(path, query))
export const replaceTo = (path: string, query?: Query) => replacePage(changeUrl(path, query))
export const reLaunchTo = (path: string, query?: Query) => relaunch(changeUrl(path, query))
export const switchTo = (path: string, query?: Query) => switchTab(changeUrl(path, query))

export function setUserInfo(patch: Partial<UserInfo>) {
  setStorage('userInfo', { ...ownInfo(), ...patch })
}

/** Signs the user in to the chat, whose code is loaded now. */
export const IMLogin = async () => (await import('@/store/im')).useImStore().IMLogin()

/** "zlb" inside the government-service host, "h5" in a plain web view; a change counts from the next start on. */
const environment = getStorage('environment')

export function takePhone(phone: string) {
  if (environment === 'zlb') void zlbUtils.takePhone(phone)
  if (environment === 'h5') makePhoneCall(phone)
}

export function openLink(url: string) {
  if (environment === 'zlb') void zlbUtils.openLink(url)
  if (environment === 'h5') openAddress(url)
}

/** Opens a document; an address that names none fails, and without a known host nothing ever comes of it. */
export function downloadFile(url: string) {
  return new Promise<void>((resolve, reject) => {
    if (!/\.(xlsx?|word|txt|url|pdf|json|com)?$/.test(url)) return reject(new Refusal(url))
    openLink(url)
    if (environment === 'zlb' || environment === 'h5') resolve()
  })
}

/** A value in the query of the screen's address, as it stands there. */
export function getQuery(key: string): string | false {
  const query = location.hash.slice(location.hash.indexOf('?') + 1)
  const pair = query.split('&').find((pair) => pair.startsWith(`${key}=`))
  return pair !== undefined && pair.slice(key.length + 1)
}

export const is_android = () => getQuery('source') === 'android'
export const is_iOS = () => getQuery('source') === 'iOS'

/** Hands data to the native shell that runs the web view, if there is one. */
export function mobileEvent(data: unknown, handler = 'appGoPage') {
  if (is_android()) window.App?.[handler]?.(data)
  if (is_iOS()) window.webkit?.messageHandlers?.[handler]?.postMessage(data)
}

export async function copyContent(text: string) {
  if (!text) return
  try {
    await copyText(text)
    $msg('内容已复制')
  } catch {
    // The clipboard stays as it was.
  }
}

export const getDateString = (date = new Date()) => formatTime(date, '{y}-{m}-{d}')

/** Milliseconds of a date text, or of now without one. */
export const getTimeStamp = (text?: string) => (text ? readDate(text).getTime() : Date.now())

/** -1 before the start, 0 from the end on, 1 in between. */
export function activeState(start?: string, end?: string) {
  const now = Date.now()
  if (now <= getTimeStamp(start)) return -1
  return now >= getTimeStamp(end) ? 0 : 1
}

/** A span of milliseconds as a clock shows it. */
export function TimeString(span: number | string) {
  const total = Math.max(Math.trunc(Number(span) / 1000) || 0, 0)
  const hours = Math.floor(total / 3600)
  const [day, hour, minute, second] = [hours / 24, hours % 24, (total / 60) % 60, total % 60].map((value) =>
    String(Math.floor(value)).padStart(2, '0'),
  )
  return { year: '00', monuth: '00', day, hour, minute, second, timeData1: `${hours || '00'}:${minute}:${second}` }
}

const patternFields: Record<string, string> = {
  yyyy: '{y}',
  MM: '{m}',
  dd: '{d}',
  hh: '{h}',
  mm: '{i}',
  ss: '{s}',
}

/** `formatTime` with a pattern such as "yyyy-MM-dd hh:mm:ss". */
export function formatDate(date: Time, pattern: string) {
  return formatTime(
    date,
    pattern.replace(/yyyy|MM|dd|hh|mm|ss/g, (field) => patternFields[field]),
  )
}

type Definition = Record<string, readonly [value: string | number, description: string]>

/** Names for values, with a description of each: `createEnum({ OK: [1, '正常'] }).OK` is 1. */
export function createEnum<const D extends Definition>(definition: D) {
  const values = Object.fromEntries(Object.entries(definition).map(([key, [value]]) => [key, value]))
  const descriptions = new Map<string | number, string>(Object.values(definition))
  return {
    ...(values as { [Key in keyof D]: D[Key][0] }),
    getDesc: (key: string) => definition[key]?.[1] ?? '',
    getDescFromValue: (value: string | number) => descriptions.get(value) ?? '',
  }
}

export const isUndefined = (value: unknown) => value === undefined

/** The listed members of a record, as far as they are there. */
export function mergeKeys<T extends object, K extends keyof T>(keys: readonly K[], source: T) {
  const present = keys.filter((key) => !isUndefined(source[key])).map((key) => [key, source[key]])
  return Object.fromEntries(present) as Partial<Pick<T, K>>
}

/** What a record holds beside the listed members. */
export function noMergeKeys<T extends object, K extends keyof T>(keys: readonly K[], source: T) {
  const others = (Object.keys(source) as (keyof T)[]).filter((key) => !keys.includes(key as K))
  return mergeKeys(others as Exclude<keyof T, K>[], source)
}
