/*
 * Joins four groups of routes; for a repeated key the later spread would win.
 */
import type { Area } from '../../call'
import { catalogue } from './catalogue'
import { dataResources } from './resources'
import { sites } from './sites'
import { townBoundaries } from './towns'

export default { ...catalogue, ...sites, ...dataResources, ...townBoundaries } satisfies Area
