/*
 * Visits the analysis screens, with one notice opened by id.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/app-show/'], {
  '13900000001': ['/uni_modules/app-show/pages/plantAnalysisDetail?id=1'],
})
