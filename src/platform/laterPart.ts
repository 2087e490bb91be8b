import { type Component, defineComponent, h, ref, shallowRef } from 'vue'
import { fetchCode, needsRestart } from './code'
import PartError from './PartError.vue'

/** A part that comes with its page, after the rest of it. Where it fails to come, its place says so and offers another try. */
export function laterPart<T extends Component>(load: () => Promise<{ default: T }>) {
  const code = shallowRef<Component>()

  return defineComponent({
    inheritAttrs: false,
    setup(_, { attrs, slots }) {
      const isMissing = ref(false)

      async function ask() {
        isMissing.value = false
        try {
          code.value = (await fetchCode(load)).default
        } catch (error) {
          console.error(error)
          isMissing.value = true
        }
      }

      async function retry() {
        if (await needsRestart()) location.reload()
        else await ask()
      }

      if (!code.value) void ask()
      return () => {
        if (code.value) return h(code.value, attrs, slots)
        return isMissing.value ? h(PartError, { onRetry: retry }) : undefined
      }
    },
  }) as unknown as T
}
