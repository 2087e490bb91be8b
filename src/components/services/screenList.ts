import { shallowReactive } from 'vue'
import { vavavor } from '@/api/modules/farmerServices'
import { $http } from '@/utils/http'
import { textsOf } from '@/utils/object'
import { ifAnswered } from '@/utils/reply'

/** What the industry's records can be narrowed by: 1 kinds, 3 brands, 4 types of products; nothing until it is loaded. */
export function screenList(type: 1 | 3 | 4) {
  const options = shallowReactive({
    list: [] as { label: string; value: string }[],
    async load() {
      const reply = await ifAnswered($http.get(vavavor.industryScreenList, { type }))
      options.list = textsOf(reply?.result).map((text) => ({ label: text, value: text }))
    },
  })
  return options
}
