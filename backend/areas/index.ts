import type { Area } from '../call'
import { account } from './account'
import { codes } from './codes'
import { common } from './common'
import { home } from './home'
import { pictures } from './pictures'
import { records } from './records'

export const areas: Area = { ...common, ...pictures, ...account, ...home, ...records, ...codes }
