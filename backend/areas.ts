import type { Area } from './call'
import { join } from './join'
import type { Review } from './review'

/**
 * Every path that the back end answers. A new area is a folder in `areas`: its `index.ts` exports the handlers,
 * most of them in one line like `'GET bch/cxBchDisasterType-api/list': page(pests)`, its `dictionaries.ts`, if it has
 * any, the dictionaries, and its `reviews.ts` what becomes of what users send in. All are found there.
 */
export const areas = join(import.meta.glob<Area>('./areas/*/index.ts', { eager: true, import: 'default' }))

export const reviews = Object.values(
  import.meta.glob<Review[]>('./areas/*/reviews.ts', { eager: true, import: 'default' }),
).flat()
