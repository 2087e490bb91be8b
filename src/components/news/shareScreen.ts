import { config } from '@/api/config'
import { openPage, topPage } from '@/platform/pages'

/** Lets the user pass on the screen that he sees, as a code that others scan. */
export function shareScreen() {
  const { route, query } = topPage.value!
  openPage('/pages/common/sharePage', { query: { url: `${config.site}/${route}`, params: query } })
}
