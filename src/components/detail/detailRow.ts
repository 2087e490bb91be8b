import type { FormConfigItem } from '@/components/form/formFrame'

/** One row of a record: a text, pictures, a video, or the head of the rows below it. */
export interface DetailRow extends FormConfigItem {
  type: 'TEXT' | 'STATICIMAGE' | 'VIDEO' | 'CUSTOM'
  children?: DetailRow[]
}

/** Rows of text by their titles. */
export function textRows(texts: Record<string, string | undefined>): DetailRow[] {
  return Object.entries(texts).map(([title, value]) => ({ title, type: 'TEXT', value }))
}
