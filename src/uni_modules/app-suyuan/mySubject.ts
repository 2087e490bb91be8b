import { shallowRef } from 'vue'
import { $http } from '@/utils/http'
import { suyuanApi, type TracedSubject } from './api'

/** The enterprise of the signed-in user, once it is loaded; whoever has none stays without. */
export function mySubject(onFound: (subject: TracedSubject) => unknown) {
  const subject = shallowRef<TracedSubject>()
  async function load() {
    const { result } = await $http.get<TracedSubject | null>(suyuanApi.getMySubjectInfo)
    if (!result?.id) return
    subject.value = result
    onFound(result)
  }
  return { subject, load }
}
