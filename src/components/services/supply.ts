import type { IndustryInfoItem } from '@/api/modules/farmerServices'
import { arrayToMap, priceOptions, stockOptions, yieldOptions } from '@/utils/industryOptions'
import { withUnit } from '@/utils/object'

const units = { price: arrayToMap(priceOptions), stock: arrayToMap(stockOptions), yield: arrayToMap(yieldOptions) }

/** A supply's figures with their units; an unknown unit leaves the figure alone. */
export const amountsOf = (item: IndustryInfoItem) => ({
  price: withUnit(item.price, units.price[item.priceUnit] ?? ''),
  stock: withUnit(item.stock, units.stock[item.stockUnit] ?? ''),
  yield: withUnit(item.yield, units.yield[item.yieldUnit] ?? ''),
})
