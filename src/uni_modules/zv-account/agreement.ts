import { accountApi } from '@/api/modules/member'
import { answerTo } from '@/mixins/answer'
import { onLoad } from '@/platform/pages'
import { $http } from '@/utils/http'

/** The text that the platform keeps under a position, as HTML. */
export function agreement(position: string | undefined) {
  const text = answerTo(async () => {
    const { result } = await $http.post(accountApi.agreement, { position })
    return result?.content
  })
  onLoad(text.ask)
  return text
}
