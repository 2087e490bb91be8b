import { defineStore } from 'pinia'

/** The holder of the prevention code that the user works on. */
export const usePestControlStore = defineStore('pestControl', {
  state: () => ({ farmer: null as Record<string, unknown> | null }),
  actions: {
    SET_FARMER(farmer: Record<string, unknown> | null) {
      this.farmer = farmer
    },
  },
})
