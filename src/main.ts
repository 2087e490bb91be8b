import './platform/olderPhones'
import { createApp } from 'vue'
import { $isZlb, config } from './api/config'
import App from './App.vue'
import { elderMode } from './mixins/elderMode'
import { loginHook } from './mixins/loginHook'
import { fetchAhead } from './platform/code'
import { configureMaps } from './platform/maps'
import type {} from './platform/hosts'
import { beforeEveryLoad, learnScreens, startPages } from './platform/pages'
import { Refusal } from './platform/refusal'
import { setStorage } from './platform/storage'
import { followOtherTabs } from './utils/member'
// Before our own, which the kit's later styles would otherwise change under the user's eyes.
import 'vant/es/style/base.css'
import './style.css'
// The way in comes with the start.
import './pages/login/roleSelect.vue'
import './pages/login/loginPhone.vue'

// Links and phone calls of the screens ask for the host around the app.
setStorage('environment', $isZlb || window.ZWJSBridge ? 'zlb' : 'h5')
document.documentElement.style.setProperty('--primary', config.primary)

configureMaps({ streetTiles: config.streetTiles, satelliteTiles: config.satelliteTiles, places: config.placeService })
followOtherTabs()
beforeEveryLoad(loginHook)
// Also for the title bar, which is there before the first screen.
elderMode()
beforeEveryLoad(() => void elderMode())
beforeEveryLoad(() => setTimeout(fetchAhead, 3000))
if ($isZlb) void import('./utils/hostBridge').then(({ ZWJSBridgeReady }) => ZWJSBridgeReady())

const app = createApp(App)
app.config.errorHandler = (reason) => {
  if (!(reason instanceof Refusal)) console.error(reason)
}
// The browser itself shows a fault in a promise that nobody waits for.
addEventListener('unhandledrejection', (event) => {
  if (event.reason instanceof Refusal) event.preventDefault()
})
// The styles draw a quiet place for a picture that did not come.
for (const outcome of ['error', 'load']) {
  document.addEventListener(
    outcome,
    ({ target }) => target instanceof HTMLImageElement && target.toggleAttribute('data-failed', outcome === 'error'),
    true,
  )
}
app.mount('#app')
void startPages({ entry: '/pages/login/roleSelect', home: '/pages/index/index' })
setTimeout(learnScreens, 3000)
