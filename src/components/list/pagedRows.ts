import { type Ref, shallowReactive } from 'vue'
import type { PageResult } from '@/api/types'
import { recordsIn } from '@/utils/recordsIn'
import { needsSignIn, reportFault } from '@/utils/reply'

export interface PageQuestion {
  pageNo: number
  pageSize: number
}

/** Fails when no page came; whoever asks has told the user then, unless `quiet` leaves it to the list to show that. */
export type AskPage<T> = (question: PageQuestion, quiet: boolean) => Promise<Partial<PageResult<T>> | undefined>

export type PagedRows = ReturnType<typeof pagedRows>

const idOf = (row: unknown) => (row as { id?: unknown } | null)?.id

/** What others add meanwhile pushes rows onto the next page that are already here. */
function without<T>(held: T[], records: T[]) {
  const known = new Set(held.map(idOf))
  return records.filter((row) => !idOf(row) || !known.has(idOf(row)))
}

/** Rows that arrive page by page: only the newest question's answer counts, and a question that failed is asked again. */
export function pagedRows<T>(rows: Ref<T[]>, askPage: AskPage<T>, pageSize = () => 10) {
  let asked = { pageNo: 1, pages: 1 }
  let pagesHeld = 0
  /** As the last answer counted them. */
  let total = 0

  const list = shallowReactive({
    /** Empty until the first question. */
    status: '' as '' | 'loading' | 'more' | 'noMore',
    /** The page that did not come; 0 without one. */
    failed: 0,
    /** It did not come because nobody is signed in; the user has been led to the login. */
    isBarred: false,
    /** How often the list has started over. */
    beginnings: 0,
    load,
    next,
    refresh,
  })

  async function ask(question: typeof asked, quiet = false) {
    asked = question
    list.status = 'loading'
    list.failed = 0
    const { pageNo, pages } = question
    let isBarred = false
    const page = await askPage({ pageNo, pageSize: pages * pageSize() }, quiet).then(
      (answer) => answer ?? {},
      (reason: unknown) => {
        isBarred = needsSignIn(reason)
        reportFault(reason)
      },
    )
    if (question !== asked) return
    const isShorter = pageNo > 1 && (page?.total ?? total) < total
    total = page?.total ?? total
    // What is gone by now has pulled rows of this page onto those already here, where they would be missed.
    if (isShorter) return void (await ask({ pageNo: 1, pages: pageNo }, quiet))
    list.isBarred = isBarred
    list.failed = page ? 0 : pageNo
    list.status = 'more'
    if (!page) return
    const before = pageNo === 1 ? [] : rows.value
    const fresh = without(before, recordsIn(page))
    const held = [...before, ...fresh]
    // Some answers count their rows alone.
    const isWhole = page.pages === undefined ? !fresh.length || held.length >= (page.total ?? 0) : pageNo >= page.pages
    if (isWhole) list.status = 'noMore'
    rows.value = held
    pagesHeld = pageNo + pages - 1
  }

  /**
   * Page 1 starts the list over; the old rows stay until it is there. Quietly after a change, of which the user has just been
   * told: no failure of this question may speak over that.
   */
  async function load(pageNo: number, quiet?: boolean) {
    if (pageNo === 1) list.beginnings++
    await ask({ pageNo, pages: 1 }, quiet)
  }

  async function next() {
    if (list.status === 'loading' || list.status === 'noMore') return
    await ask(list.failed ? { ...asked } : { pageNo: pagesHeld + 1, pages: 1 })
  }

  /** Asks for all pages held in one go; the user has asked for nothing. */
  function refresh() {
    return ask({ pageNo: 1, pages: Math.max(pagesHeld, 1) }, true)
  }

  return list
}
