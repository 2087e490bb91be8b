import { defineAsyncComponent } from 'vue'

const modal = () => import('./ModalDialog.vue')
const sheet = () => import('./ActionSheet.vue')
const preview = () => import('./PicturePreview.vue')

export const ModalDialog = defineAsyncComponent(modal)
export const ActionSheet = defineAsyncComponent(sheet)
export const PicturePreview = defineAsyncComponent(preview)

/** Fetches them before they are needed: a question must also show where the network has gone. */
export const learnDialogs = () => Promise.all([modal(), sheet(), preview()]).catch(() => undefined)
