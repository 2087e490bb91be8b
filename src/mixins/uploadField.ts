import { ref, watch } from 'vue'
import type { ChosenFile } from '@/platform/media'
import { $loading } from '@/utils/feedback'
import { $http } from '@/utils/http'

/**
 * The stored files of an upload field. Its list is the owner's own: an entry is removed in place,
 * while chosen files join only when all of them are stored.
 */
export function uploadField(value: () => string[] | '' | undefined, changed: (addresses: string[]) => void) {
  const ownerList = () => value() || []
  const imgs = ref(ownerList())
  watch(ownerList, (list) => (imgs.value = list))
  watch(
    () => imgs.value.join('\n'),
    () => changed(imgs.value),
  )

  /** Stores the files and answers whether they are in the list now. */
  async function uploading(files: ChosenFile[], replace = false) {
    if (!files.length) return false
    $loading.show('上传中')
    const addresses = await Promise.all(
      files.map(({ path, file }) => $http.uploadFile(path, undefined, { showLoading: false }, { file })),
    ).catch(() => undefined)
    $loading.hide()
    // The HTTP client has told the user why.
    if (!addresses) return false
    imgs.value = replace ? addresses : [...imgs.value, ...addresses]
    return true
  }

  return { imgs, uploading, handleClear: (position: number) => imgs.value.splice(position, 1) }
}
