import type { DictItem } from '@/api/types'
import { defineStore } from './define'

/** Dictionaries already asked for, by code. */
export const useDictStore = defineStore('dict', {
  state: () => ({
    /** Value → text. */
    dicts: { dict: { key1: 'text1', key2: 'text2' } } as Record<string, Record<string, string>>,
    /** All that the back end says of each value, in its order. */
    rows: {
      dict: [
        { value: 'key1', text: 'text1' },
        { value: 'key2', text: 'text2' },
      ],
    } as Record<string, DictItem[]>,
  }),
  actions: {
    set_dict({ id, data }: { id: string; data: DictItem[] }) {
      this.dicts[id] = Object.fromEntries(data.map(({ value, text }) => [value, text]))
      this.rows[id] = [...new Map(data.map((item) => [item.value, item])).values()]
    },
    del_dict(id: string) {
      delete this.dicts[id]
      delete this.rows[id]
    },
  },
})
