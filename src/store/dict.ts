import type { DictItem } from '@/api/types'
import { defineStore } from './define'

/** Dictionaries already asked for: code → value → text. */
export const useDictStore = defineStore('dict', {
  state: () => ({
    dicts: { dict: { key1: 'text1', key2: 'text2' } } as Record<string, Record<string, string>>,
  }),
  actions: {
    set_dict({ id, data }: { id: string; data: DictItem[] }) {
      this.dicts[id] = Object.fromEntries(data.map(({ value, text }) => [value, text]))
    },
    del_dict(id: string) {
      delete this.dicts[id]
    },
  },
})
