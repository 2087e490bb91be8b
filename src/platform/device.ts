import { openPage } from './pages'
import { Refusal } from './refusal'

export async function copyText(text: string) {
  try {
    return await navigator.clipboard.writeText(text)
  } catch {
    // Pages opened over plain http have no clipboard object, and browsers inside other apps refuse theirs.
  }
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  const copied = document.execCommand('copy')
  field.remove()
  if (!copied) throw new Refusal({ message: 'The browser has copied nothing.' })
}

function follow(address: string, fileName?: string) {
  const link = document.createElement('a')
  link.href = address
  if (fileName) link.download = fileName
  link.click()
}

/** Gives the user a file of the web to keep, under this name. */
export async function saveFile(address: string, name: string) {
  const reply = await fetch(address)
  if (!reply.ok) throw new Refusal({ message: `The file did not come: ${reply.status}` })
  const copy = URL.createObjectURL(await reply.blob())
  follow(copy, name)
  setTimeout(() => URL.revokeObjectURL(copy), 60_000)
}

export function makePhoneCall(phone: string) {
  follow(`tel:${phone}`)
}

/** Whether an address leads to a page or file of the web; script and data addresses don't. */
export function isWebAddress(address: string) {
  return URL.canParse(address, location.href) && /^https?:$/.test(new URL(address, location.href).protocol)
}

/** Opens a screen of the app, or leaves the app for a web address. */
export function openAddress(address: string) {
  if (/^\/(pages|uni_modules)\//.test(address)) openPage(address)
  else if (address && isWebAddress(address)) follow(address)
}

/** Opens a web address beside the app. */
export function openWindow(address: string) {
  if (address && isWebAddress(address)) window.open(address, '_blank', 'noopener')
}

export function hideKeyboard() {
  const { activeElement } = document
  if (activeElement instanceof HTMLElement) activeElement.blur()
}
