import { shallowRef } from 'vue'
import { $http } from '@/utils/http'
import { suyuanApi, type TracedSubject } from './api'

/** The enterprise of the signed-in user, once it is known; whoever has none stays without. */
export function mySubject(onFound?: (subject: TracedSubject) => unknown) {
  const subject = shallowRef<TracedSubject>()
  $http
    .get<TracedSubject | null>(suyuanApi.getMySubjectInfo)
    .then(({ result }) => {
      if (!result) return
      subject.value = result
      onFound?.(result)
    })
    .catch(() => undefined)
  return subject
}
