import type { NewsBrief, NewsModule } from '@/api/modules/news'
import { timeAgo } from '@/utils/DateUtil'
import { textsOf } from '@/utils/object'
import { isMatch } from '@/utils/zvregular'

/** A news record as the lists draw it. */
export interface NewsItem extends NewsBrief {
  /** Every picture; `cover` is the first of them. */
  covers: string[]
  /** How long ago it was written. */
  formatTime: string
}

export function prepareNews(record: NewsBrief): NewsItem {
  const covers = textsOf(record.cover)
  return { ...record, cover: covers[0] ?? '', covers, formatTime: timeAgo(record.createTime) }
}

export function prepareModule(module: NewsModule): NewsModule {
  return { ...module, isLike: isMatch(module.supportOperation, 'LIKE') }
}

function escapeHtml(text: string) {
  return text.replace(/[&<>"']/g, (letter) => `&#${letter.charCodeAt(0)};`)
}

/** What the back end leaves empty is missing from a record, and leaves its mark in a template empty. */
const mayBeMissing: Partial<Record<keyof NewsItem, string>> = {
  title: '',
  createTime: '',
  publisherName: '',
  likeCount: '',
  readCount: '',
  commentCount: '',
  time: '',
  tags: '',
  moduleName: '',
  classificationName: '',
}

/** Puts a record's fields into the marks of a module's own template, each into the first mark of its name. */
export function getFliterRichText(template: string, item: NewsItem) {
  const fields = new Map<string, unknown>(Object.entries({ ...mayBeMissing, ...item }))
  return template.replace(/\{\{([^{}]+)\}\}/g, (mark, name: string) => {
    if (!fields.has(name)) return mark
    const value = fields.get(name)
    fields.delete(name)
    return escapeHtml(String(value ?? ''))
  })
}
