import { onBeforeUnmount, watchEffect } from 'vue'
import { getPages, usePage } from '@/platform/pages'
import { isLogin } from '@/utils/reply'

/** While a page is set up: hears of its end, and whether the login has led the user away, who comes back from there. */
export function onLeave(left: (isLedAway: boolean) => void) {
  const page = usePage()
  const hasLoginAbove = () => getPages().some(({ id, route }) => id > page.id && isLogin(route))
  let isLedAway = false
  watchEffect(() => {
    if (getPages().includes(page)) isLedAway = hasLoginAbove()
  })
  onBeforeUnmount(() => left(isLedAway || hasLoginAbove()))
}
