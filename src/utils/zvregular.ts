/** A value that was typed in or sent by the back end; a number is tested as its decimal text. */
type Value = string | number | null | undefined

const fits = (pattern: RegExp, value: Value) => pattern.test(String(value ?? ''))

export const isMobilePhone = (value: Value) => fits(/^1[2-9]\d{9}$/, value)

export const isIdentityCard = (value: Value) =>
  fits(/^[1-9]\d{5}(18|19|[23]\d)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/, value) ||
  fits(/^[1-9]\d{7}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}$/, value)

export const isTelephone = (text: string) => fits(text.length > 9 ? /^0[1-9]{2,3}-\d{5,10}$/ : /^[1-9]\d{5,8}$/, text)

export const isEmail = (value: Value) => fits(/^[\w-]+(\.[\w-]+)*@[\w-]+(\.[\w-]+)+$/, value)

/** Nothing, or plain spaces only; `isEmpty` takes other white space as well. */
export const isNull = (value: Value) => fits(/^ *$/, value)

export const isInteger = (value: Value) => fits(/^-?\d+$/, value)

export const isNumber = (text: string) => fits(/^\d+$/, text)

/** An integer, or a number with decimals that is not zero. */
export const isDecimal = (value: Value) => isInteger(value) || fits(/^-?(?=.*[1-9])\d+\.+\d+$/, value)

export const isIP = (value: Value) =>
  fits(/^\d+(\.\d+){3}$/, value) &&
  String(value)
    .split('.')
    .every((group) => Number(group) < 256)

export const isPort = (text: string) => isNumber(text) && Number(text) < 65536

export const isMoney = (value: Value) => fits(/^\d+\.\d{0,3}$/, value)

export const isNumberOr_Letter = (value: Value) => fits(/^\w+$/, value)

export const isNumberOrLetter = (value: Value) => fits(/^[\dA-Za-z]+$/, value)

export const isChinaOrNumbOrLett = (value: Value) => fits(/^[\dA-Za-z\u4E00-\u9FA5]+$/, value)

/** "2023-01-01 12:00:00"; whether the month has that day is not looked at. */
export const isDateTime = (value: Value) =>
  fits(/^[1-9]\d{3}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])\s+([01]\d|2[0-3]):[0-5]\d:[0-5]\d$/, value)

export const isFirstMatch = (text: string, part: string) => text.startsWith(part)

export const isLastMatch = (text: string, part: string) => text.endsWith(part)

export const isMatch = (text: string | null | undefined, part: string) => String(text ?? '').includes(part)

export const isWechatBrowser = () => /MicroMessenger/i.test(navigator.userAgent)

/** Every Linux counts as a phone, desktops too: phones name themselves so. */
export const isMobile = () => !/^(Win|Mac)/.test(navigator.platform) && !/iPad/i.test(navigator.userAgent)
