type Phone = string | number | null

/** Asterisks up to the seventh character, in place of all but the first few. */
const masked = (phone: string, shown: number) => phone.slice(0, shown) + '*'.repeat(7 - shown) + phone.slice(7)

export const hidePhone = (phone?: Phone) => masked(String(phone ?? ''), 0)

export const phoneDesensitization = (phone?: Phone) => (phone ? masked(String(phone), 3) : '')

/** What is too short for a phone number stays as it is. */
export function encForPhone(phone?: Phone) {
  const text = String(phone ?? '')
  return text.length < 7 ? text : masked(text, 3)
}
