import { createPinia, setActivePinia } from 'pinia'

export { defineStore, storeToRefs } from 'pinia'

// It comes with the first store, which the start does without.
setActivePinia(createPinia())
