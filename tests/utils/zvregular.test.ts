/*
 * Runs the validators against tables of accepted and refused values, then checks the phone
 * detection with a stubbed navigator. Adding a row to the table is enough to test another
 * validator, provided its name is in the type.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import * as zvregular from '@/utils/zvregular'

type Validator =
  | 'isMobilePhone'
  | 'isIdentityCard'
  | 'isTelephone'
  | 'isEmail'
  | 'isNull'
  | 'isDecimal'
  | 'isIP'
  | 'isPort'
  | 'isMoney'
  | 'isChinaOrNumbOrLett'

/**
 * Identity cards pass with 18 places or the older 15 digits, and a small x may end them; month 00,
 * month 13 and the year 1799 are refused. For isNull, spaces count as nothing but a tab and 0 do
 * not. A port goes up to 65535, and a decimal must not be zero.
 */
const cases: [validator: Validator, valid: unknown[], invalid: unknown[]][] = [
  [
    'isMobilePhone',
    ['13912345678', 19912345678],
    ['11912345678', '1391234567', '139123456789', '+8613912345678', '13912345678\n', undefined],
  ],
  [
    'isIdentityCard',
    ['33010219900307123x', '330102199003071234', '330102000307123'],
    ['330102199003001234', '330102199013071234', '030102199003071234', '330102179903071234', '33010219900307123Y'],
  ],
  ['isTelephone', ['0571-88886666', '88886666'], ['010-88886666', '057188886666', '012345']],
  ['isEmail', ['li.ming-1@mail.example.cn'], ['li..ming@example.cn', 'li@example', 'li@example.cn ']],
  ['isNull', [undefined, null, '', '   '], ['\t', ' a ', 0]],
  ['isDecimal', [5, -0.5, '0.10', '1..5'], ['0.0', '-00.000', '.5', '5.']],
  ['isIP', ['192.168.010.1'], ['192.168.1.256', '192.168.1', '']],
  ['isPort', ['0', '65535'], ['65536', '-1']],
  ['isMoney', ['12.', '12.345'], ['12', '12.3456']],
  ['isChinaOrNumbOrLett', ['水稻3号A'], ['水稻-3', '']],
]

describe.each(cases)('%s', (name, valid, invalid) => {
  // The validators are called through one common signature, because the tables hold numbers and
  // undefined beside text.
  const validator = zvregular[name] as (value: unknown) => boolean

  it.each(valid)('accepts %j', (value) => expect(validator(value)).toBe(true))
  it.each(invalid)('refuses %j', (value) => expect(validator(value)).toBe(false))
})

describe('isMobile', () => {
  afterEach(() => vi.unstubAllGlobals())

  // Tablets count as no mobile here: the iPad gives false just like the desktops.
  it.each([
    ['Win32', 'Chrome', false],
    ['MacIntel', 'Safari', false],
    ['iPad', 'Mozilla/5.0 (iPad; CPU OS 16)', false],
    ['iPhone', 'Mozilla/5.0 (iPhone)', true],
    ['Linux armv8l', 'Mozilla/5.0 (Linux; Android 13)', true],
  ])('on %s with %s is %s', (platform, userAgent, expected) => {
    // Both properties are replaced together, and isMobile is called only afterwards, so it sees
    // the stub.
    vi.stubGlobal('navigator', { platform, userAgent })
    expect(zvregular.isMobile()).toBe(expected)
  })
})
