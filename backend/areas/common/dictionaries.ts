import { enterprises } from '../../data/producers'
import { towns } from '../../data/region'
import type { Dictionaries } from '../../dictionaries'

export default {
  // The city's towns, whichever city is asked for.
  'sys_area,name,id': towns.map((name, index) => ({ id: `380102${String(index + 1).padStart(3, '0')}000`, name })),
  'cx_cyzt_enterprise,enterprise_name,id': enterprises,
} satisfies Dictionaries
