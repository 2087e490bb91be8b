import { fetchCode, laterComponent } from './code'
import { dismissDialogs } from './feedback'

const modal = () => import('./ModalDialog.vue')
const sheet = () => import('./ActionSheet.vue')
const preview = () => import('./PicturePreview.vue')

export const ModalDialog = laterComponent(modal, dismissDialogs)
export const ActionSheet = laterComponent(sheet, dismissDialogs)
export const PicturePreview = laterComponent(preview, dismissDialogs)

/**
 * Fetches them before they are needed: a question must also show where the network has gone. What doesn't come now is
 * asked for again then.
 */
export const learnDialogs = () => Promise.all([modal, sheet, preview].map(fetchCode<unknown>)).catch(() => undefined)
