import { defineStore } from 'pinia'

/** The state that screens of different areas share; nothing of it outlives a reload. */
export const useStore = defineStore('root', {
  state: () => ({
    /** Longitude and latitude on which maps open. */
    position: [120, 30] as [number, number],
    showTitle: true,
    /** The rich text that a list hands to the screen that shows it. */
    richDetail: {} as { title?: string; content?: string },
  }),
  actions: {
    SET_POSITION(position: [number, number]) {
      this.position = position
    },
    TOGGLE_SHOW_TITLE(showTitle: boolean) {
      this.showTitle = showTitle
    },
    SET_RICH(detail: { title?: string; content?: string }) {
      this.richDetail = detail
    },
  },
})
