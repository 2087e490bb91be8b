import { getStorage, onStorageChange, setTabStorage } from '@/platform/storage'
import { defineStore } from './define'

export interface PicConsultation {
  title?: string
  type?: string
  content?: string
  file?: string | { success_path: string }[]
}

const questionKey = 'consultation'

/** The expert consultation under way. */
export const useChatStore = defineStore('chat', {
  state: () => ({
    /** Waits, also over a reload, until the expert's chat has taken it over. */
    picConsultation: getStorage<PicConsultation>(questionKey) || { title: '', type: '', content: '', file: '' },
    online: false,
    status: 0,
    expertInfo: {} as { nick?: string; avatar?: string; account?: string },
    /** Hours that the consultation may last; 0 when none runs. */
    chatTime: 0,
  }),
  getters: {
    consultStatus: (state) => state.status,
  },
  actions: {
    SET_TIME(hours: number) {
      this.chatTime = hours
    },
    SET_PIC_CONSULT_CONTENT(question: PicConsultation) {
      this.picConsultation = question
      setTabStorage(questionKey, question)
    },
    SET_CONSULT_STATSU(status: number) {
      this.status = status
    },
    SET_EXPERT_INFO(card: { nick?: string; avatar?: string; account?: string }) {
      this.expertInfo = card
    },
  },
})

// Whoever signs in next asks nothing in the last one's place.
onStorageChange('member', () => useChatStore().$reset())
