import type { Area } from './call'
import { join } from './join'

/**
 * Every path that the back end answers. A new area is a folder in `areas`: its `index.ts` exports the handlers,
 * most of them in one line like `'GET bch/cxBchDisasterType-api/list': page(pests)`, and its `dictionaries.ts`,
 * if it has any, the dictionaries. Both are found there.
 */
export const areas = join(import.meta.glob<Area>('./areas/*/index.ts', { eager: true, import: 'default' }))
