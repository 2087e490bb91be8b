/*
 * Loads each overlay's code separately; should that fail, `dismissDialogs` settles the pending
 * promises, so that no caller waits forever.
 */
import { laterComponent } from './code'
import { dismissDialogs } from './feedback'

export const ModalDialog = laterComponent(() => import('./ModalDialog.vue'), dismissDialogs)
export const ActionSheet = laterComponent(() => import('./ActionSheet.vue'), dismissDialogs)
export const PicturePreview = laterComponent(() => import('./PicturePreview.vue'), dismissDialogs)
