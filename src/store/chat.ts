import { defineStore } from './define'

export interface PicConsultation {
  title?: string
  type?: string
  content?: string
  file?: string | { success_path: string }[]
}

/** The expert consultation under way. */
export const useChatStore = defineStore('chat', {
  state: () => ({
    picConsultation: { title: '', type: '', content: '', file: '' } as PicConsultation,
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
    },
    SET_CONSULT_STATSU(status: number) {
      this.status = status
    },
    SET_EXPERT_INFO(card: { nick?: string; avatar?: string; account?: string }) {
      this.expertInfo = card
    },
  },
})
