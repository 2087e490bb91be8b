import { defineStore } from '@/store/define'
import type { PreventCodeHolder } from './api'

/** The holder of the prevention code that the user works on. */
export const usePestControlStore = defineStore('pestControl', {
  state: () => ({ farmer: null as PreventCodeHolder | null }),
  actions: {
    SET_FARMER(farmer: PreventCodeHolder | null) {
      this.farmer = farmer
    },
  },
})
