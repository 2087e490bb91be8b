import { computed, getCurrentInstance, nextTick, ref } from 'vue'
import { onShow } from '@/platform/pages'

/** While a page is set up: measures its head whenever it shows, so that the list below can take the rest. */
export function listHeightMixin<T>({ headElement = '.head-warp', otherHeight = 66 } = {}) {
  const screen = getCurrentInstance()!
  const dataList = ref<T[]>([])
  const headHeight = ref(0)

  async function calcHeadHeight() {
    await nextTick()
    // A screen of several elements begins with a mark of the framework between them.
    const head = (screen.proxy?.$el as Node | undefined)?.parentElement?.querySelector(headElement)
    headHeight.value = head?.getBoundingClientRect().height || headHeight.value
  }

  onShow(calcHeadHeight)

  return {
    /** The rows of the screen's list. */
    dataList,
    listHeight: computed(() => `calc(100vh - ${2 * (headHeight.value + otherHeight)}rpx)`),
    calcHeadHeight,
  }
}
