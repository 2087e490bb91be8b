import { computed, shallowReactive, toRefs } from 'vue'
import { connectionActions } from './im/connection'
import { messageActions } from './im/messages'
import { peopleActions } from './im/people'
import { emptyState } from './im/state'
import { defineStore } from './define'

/** Everything the app knows of its chats. Lists and records are replaced as a whole, never changed in place. */
export const useImStore = defineStore('im', () => {
  const im = shallowReactive(emptyState())
  const actions = { ...messageActions(im), ...peopleActions(im) }
  return { ...toRefs(im), msgList: computed(() => im.msgs), ...actions, ...connectionActions(im, actions) }
})
