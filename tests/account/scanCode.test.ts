import '@/pages/index/scanH5Code.vue'
import { expect, test, vi } from 'vitest'
import { h, onMounted } from 'vue'
import { relaunch } from '@/platform/pages'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

const camera = vi.hoisted(() => ({ reads: '' }))
vi.mock('@/zvmodules/zvH5Qrcode.vue', () => ({
  default: {
    emits: ['success'],
    setup(_: object, { emit }: { emit: (event: string, text: string) => void }) {
      // The text is emitted as soon as the camera is mounted, so `reads` must be set before the
      // screen is opened.
      onMounted(() => emit('success', camera.reads))
      return () => h('p', '相机')
    },
  },
}))

installBackend()
const app = await startApp()

test.each([
  ['SP20220829-00002', 'SP20220829-00002'],
  ['https://codes.example/#/trace?from=box&code=SP%2F7#top', 'SP%2F7'],
  ['https://codes.example/trace?sourceCode=SP8&x=100%', 'SP8'],
])('the scan of "%s" opens the result of its own code', async (text, code) => {
  // From an address only the parameter is taken: #top is dropped and SP%2F7 stays encoded.
  camera.reads = text
  await relaunch('/pages/index/scanH5Code')
  await vi.waitFor(() => expect(app.route()).toBe(`/pages/traceSource/tabPage/index?sourceCode=${code}`))
})
