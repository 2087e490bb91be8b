import { ref, watch } from 'vue'
import { startWaiting } from '@/platform/feedback'
import type { Source } from '@/platform/media'
import { $http } from '@/utils/http'
import { textsOf } from '@/utils/object'
import { ifAnswered } from '@/utils/reply'

/** What every upload field is told. */
export interface UploadFieldProps {
  value?: string[] | ''
  limit?: number
  /** Half the side of a tile, in responsive units. */
  size?: number | string
  circle?: boolean
  /** Of the add tile, in responsive units. */
  borderRadius?: number | string
  defaultIcon?: string
  sourceType?: Source[]
}

/** "done" tells that a batch is in the list, "change" every change of it. */
export interface UploadEmit {
  (event: 'update:value' | 'change' | 'done', addresses: string[]): void
}

/**
 * While an upload field is set up: its stored files. The list is the owner's own: an entry is removed in place,
 * while chosen files join only when all of them are stored.
 */
export function uploadField(value: () => string[] | '' | undefined, emit: UploadEmit) {
  function ownerList() {
    const given = value()
    // Some records keep them as one text.
    return Array.isArray(given) ? given : textsOf(given)
  }
  const imgs = ref(ownerList())
  watch(ownerList, (list) => (imgs.value = list))
  watch(
    () => imgs.value.join('\n'),
    () => {
      emit('update:value', imgs.value)
      emit('change', imgs.value)
    },
  )

  async function uploading(files: File[], replace = false) {
    if (!files.length) return
    const stored = startWaiting('上传中')
    const addresses = await ifAnswered(
      Promise.all(files.map((file) => $http.uploadFile(file, undefined, { showLoading: false }))),
    ).finally(stored)
    // The HTTP client has told the user why.
    if (!addresses) return
    imgs.value = replace ? addresses : [...imgs.value, ...addresses]
    emit('done', imgs.value)
  }

  return { imgs, uploading, handleClear: (position: number) => imgs.value.splice(position, 1) }
}
