import type { Area } from '../../call'
import { page, queryById, type Row } from '../../operations'
import { guarantees, insurances, loans } from './products'

/** Products are found by a part of their name. */
const products = (path: string, sample: readonly (Row & { name: string })[]): Area => ({
  [`GET szjr/${path}/list`]: page(sample, { search: ['name'] }),
  [`GET szjr/${path}/detail`]: queryById(sample),
})

export default {
  ...products('cxSzjrLoans-api', loans),
  ...products('cxSzjrInsurance-api', insurances),
  ...products('cxSzjrGuaranteeApplyNew-api', guarantees),
  // The older paths know the same guarantees by the same ids.
  ...products('cxSzjrGuarantee-api', guarantees),
} satisfies Area
