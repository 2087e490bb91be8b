import { afterEach, expect, vi } from 'vitest'
import { watch } from 'vue'
import { feedback } from '@/platform/feedback'

const messages: string[] = []
watch(
  () => feedback.toast,
  (toast) => toast && messages.push(toast.title),
  { flush: 'sync' },
)
afterEach(() => void messages.splice(0))

/** Waits for a message and hears it once: a busy machine may look only after it has gone. */
export async function told(text: string) {
  await vi.waitFor(() => expect(messages).toContain(text))
  messages.splice(0, messages.indexOf(text) + 1)
}
