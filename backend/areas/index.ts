import type { Area } from '../call'
import { account } from './account'
import { common } from './common'
import { home } from './home'
import { pictures } from './pictures'

export const areas: Area = { ...common, ...pictures, ...account, ...home }
