import { computed, ref, shallowRef } from 'vue'
import { $http } from '@/utils/http'
import { suyuanApi, type TracedSubject } from './api'

export const NO_SUBJECT = '暂无主体信息'

/** The enterprise of the signed-in user, once it is loaded; whoever has none stays without, and is told so by its name. */
export function mySubject(onFound: (subject: TracedSubject) => unknown) {
  const subject = shallowRef<TracedSubject>()
  const isMissing = ref(false)
  async function load() {
    const { result } = await $http.get(suyuanApi.getMySubjectInfo)
    isMissing.value = !result?.id
    if (!result?.id) return
    subject.value = result
    onFound(result)
  }
  const name = computed(() => (isMissing.value ? NO_SUBJECT : subject.value?.enterpriseName))
  return { subject, name, load }
}
