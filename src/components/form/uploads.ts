import ZvImgUpload from '@/zvmodules/zv-img-upload.vue'
import { use } from './control'

/** Pictures, one unless more are allowed. */
export const pictures = (limit = 1) => use(ZvImgUpload, { limit, size: 95 })
