import { getStorage, setTabStorage } from '@/platform/storage'
import { defineStore } from './define'

interface RichText {
  title?: string
  content?: string
}

/** The state that screens of different areas share. */
export const useStore = defineStore('root', {
  state: () => ({
    /** Longitude and latitude on which maps open. */
    position: [120, 30] as [number, number],
    showTitle: true,
    /** The rich text that a list hands to the screen that shows it, also after a reload. */
    richDetail: getStorage<RichText>('richDetail') || {},
  }),
  actions: {
    SET_POSITION(position: [number, number]) {
      this.position = position
    },
    TOGGLE_SHOW_TITLE(showTitle: boolean) {
      this.showTitle = showTitle
    },
    SET_RICH(detail: RichText) {
      this.richDetail = detail
      setTabStorage('richDetail', detail)
    },
  },
})
