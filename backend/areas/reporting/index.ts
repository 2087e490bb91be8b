/*
 * Joins the farmer, enterprise and retailer report handlers into one area.
 */
import type { Area } from '../../call'
import { farmerReports } from './farmers'
import { firmReports } from './firms'
import { retailerReports } from './retailers'

export default { ...farmerReports, ...firmReports, ...retailerReports } satisfies Area
