import { ref } from 'vue'
import { onLoad } from '@/platform/pages'
import { $http } from '@/utils/http'
import { accountApi } from './api'

/** The text that the platform keeps under a position, as HTML; empty until it has arrived. */
export function agreement(position: string | undefined) {
  const content = ref('')
  onLoad(async () => {
    const { result } = await $http.post<{ content: string } | undefined>(accountApi.agreement, { position })
    content.value = result?.content ?? ''
  })
  return content
}
