import type { Area } from '../../call'
import { catalogue } from './catalogue'
import { sites } from './sites'

export default { ...catalogue, ...sites } satisfies Area
