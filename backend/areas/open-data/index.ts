import type { Area } from '../../call'
import { catalogue } from './catalogue'
import { dataResources } from './resources'
import { sites } from './sites'

export default { ...catalogue, ...sites, ...dataResources } satisfies Area
