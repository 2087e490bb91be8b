/*
 * Checks three paging lists against one shared set of rules, then what is particular to some of
 * them. `fetch` is replaced so that each request lands in `questions` in the order of asking, and
 * a test answers or refuses it when it likes. `IntersectionObserver` is replaced too, so that
 * `showEnd` decides when the lower end is in view. `screen` mounts a list under an owner that
 * holds the rows and passes every change back in.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { type Component, h, reactive, ref } from 'vue'
import DepartPages from '@/components/list/depart-pages.vue'
import PagingList from '@/components/list/paging-list.vue'
import ZvPagingList from '@/zvmodules/zv-paging-list.vue'

interface Row {
  id: number
}

interface Question {
  path: string
  method: string
  /** Query and body together. */
  data: Record<string, unknown>
  /** Answers the asked page of this many rows, or another result. */
  answer(total: number, result?: unknown): Promise<unknown>
  refuse(): Promise<unknown>
}

/** What the lists have asked; the tests answer when they choose. */
let questions: Question[]
/** The lower end comes into view, or leaves it. */
let showEnd: (inView?: boolean) => Promise<void>

/**
 * With 25 rows, page 3 of size 10 starts at index 20 and gives rows 21 to 25 of 3 pages. The
 * numbers are converted because a query string delivers them as text.
 */
function pageOf(total: number, { pageNo, pageSize }: Record<string, unknown>) {
  const size = Number(pageSize)
  const rows = Array.from({ length: total }, (_, index) => ({ id: index + 1 }))
  const start = (Number(pageNo) - 1) * size
  return { records: rows.slice(start, start + size), current: Number(pageNo), pages: Math.ceil(total / size) }
}

beforeEach(() => {
  questions = []
  vi.stubGlobal('fetch', (address: string, { method = 'GET', body }: RequestInit) => {
    const { pathname, searchParams } = new URL(address, location.href)
    // Values from the address are strings, while those from a JSON body keep their type. That is
    // why some tests expect '1' and others 1.
    const data = { ...Object.fromEntries(searchParams), ...(body && JSON.parse(String(body))) }
    return new Promise<Response>((resolve) => {
      const reply = (envelope: object) => {
        resolve(new Response(JSON.stringify(envelope)))
        // Whoever awaits an answer goes on only after the list has had time to take it in.
        return flushPromises()
      }
      questions.push({
        path: pathname,
        method,
        data,
        // A given `result` takes the place of the computed page, and `total` is then ignored;
        // tests pass 0 for it.
        answer: (total, result = pageOf(total, data)) => reply({ code: 200, result }),
        // The HTTP status is still 200; only the code in the envelope tells of the refusal.
        refuse: () => reply({ code: 500, message: '' }),
      })
    })
  })

  const ends = new Set<(entries: { isIntersecting: boolean }[]) => void>()
  showEnd = async (isIntersecting = true) => {
    // Goes through a copy, because a list may stop and restart watching when notified. A set
    // visits entries added during the loop, which could keep it going.
    for (const notify of [...ends]) notify([{ isIntersecting }])
    await flushPromises()
  }
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      /**
       * Unlike the browser's observer, this one reports nothing when watching begins, so no
       * further page is asked for until a test calls `showEnd`.
       */
      constructor(private notify: (entries: { isIntersecting: boolean }[]) => void) {}
      observe() {
        ends.add(this.notify)
      }
      disconnect() {
        ends.delete(this.notify)
      }
    },
  )
})

/** A screen with one list, whose rows it draws as their numbers. */
function screen<T extends Component>(list: T, props: Record<string, unknown>, model = 'value') {
  const rows = ref<Row[]>([])
  const numbers = () => rows.value.map(({ id }) => id).join(' ')
  const page = mount({
    render: () =>
      h(
        list as Component,
        { ...props, [model]: rows.value, [`onUpdate:${model}`]: (changed: Row[]) => (rows.value = changed) },
        model === 'value' ? { default: numbers } : { items: numbers, default: () => '暂无数据' },
      ),
  })
  return {
    rows,
    text: () => page.text(),
    tap: (name: string) => page.get(name).trigger('click'),
    list: page.findComponent(list),
  }
}

const asked = () => questions.map(({ data }) => [Number(data.pageNo), Number(data.pageSize)])
const upTo = (last: number) => Array.from({ length: last }, (_, index) => ({ id: index + 1 }))

// `startOver` names the method, with its argument, that makes each list begin again at page 1.
describe.each([
  { name: 'zv-paging-list', list: ZvPagingList, props: { url: 'rows' }, startOver: ['loadData', 1] },
  { name: 'paging-list', list: PagingList, props: { url: 'rows' }, startOver: ['loadData', 1] },
  {
    name: 'depart-pages',
    list: DepartPages,
    props: { dataInterface: 'rows' },
    model: 'data',
    startOver: ['onRefresh', false],
  },
])('$name', ({ list, props, model, startOver: [method, argument] }) => {
  async function open() {
    const page = screen(list as Component, props, model)
    // Lets the first question go out, so that tests can use `questions[0]` at once.
    await flushPromises()
    return page
  }
  type Methods = Record<string, (argument: unknown) => void>

  test('asks page after page at its lower end until all rows are there', async () => {
    const { rows, text } = await open()
    for (const question of [0, 1, 2]) {
      await questions[question].answer(25)
      // Also runs after the last answer, where no fourth question may follow.
      await showEnd()
    }
    expect(asked()).toEqual([
      [1, 10],
      [2, 10],
      [3, 10],
    ])
    expect(rows.value).toEqual(upTo(25))
    expect(text()).toContain('没有更多')
  })

  test('goes by the number of rows where the back end names no pages', async () => {
    const { rows } = await open()
    // Without a page count the total decides: 10 of 12 rows leave more to fetch, 12 of 12 end the
    // list.
    await questions[0].answer(0, { records: upTo(10), total: 12 })
    await showEnd()
    await questions[1].answer(0, { records: [{ id: 11 }, { id: 12 }], total: 12 })
    await showEnd()
    expect(questions).toHaveLength(2)
    expect(rows.value).toEqual(upTo(12))
  })

  test('shows a row once that others have pushed onto the next page', async () => {
    const { rows } = await open()
    await questions[0].answer(25)
    await showEnd()
    // Row 10 has slid to page 2 and is already held, so it is skipped. A row without an id cannot
    // be compared and is kept.
    await questions[1].answer(0, { records: [{ id: 10 }, { id: 11 }, { name: '无编号' }], pages: 2 })
    expect(rows.value).toEqual([...upTo(11), { name: '无编号' }])
  })

  test('misses no row where others on the pages held are gone by now', async () => {
    const { rows } = await open()
    // With row 3 gone, page 2 holds rows 12 to 21, and row 11 has slipped onto page 1 unseen. The
    // total falling from 25 to 24 is the sign. The list then reads its two pages again as one page
    // of 20 and goes on with page 3 of 10.
    const left = upTo(25).filter(({ id }) => id !== 3)
    await questions[0].answer(0, { records: upTo(10), total: 25, pages: 3 })
    await showEnd()
    await questions[1].answer(0, { records: left.slice(10, 20), total: 24, pages: 3 })
    await questions[2].answer(0, { records: left.slice(0, 20), total: 24, pages: 2 })
    expect(rows.value).toEqual(left.slice(0, 20))
    await showEnd()
    expect(asked()).toEqual([
      [1, 10],
      [2, 10],
      [1, 20],
      [3, 10],
    ])
  })

  test('ends where the back end only repeats itself', async () => {
    const { rows } = await open()
    const same = { records: upTo(10), total: 12 }
    await questions[0].answer(0, same)
    await showEnd()
    // The total still promises two more rows, but the answer brings nothing new. Without a stop
    // here the list would ask on and on.
    await questions[1].answer(0, same)
    await showEnd()
    expect(questions).toHaveLength(2)
    expect(rows.value).toEqual(upTo(10))
  })

  test('asks a failed page again, but not before the user comes back to the end', async () => {
    const { rows } = await open()
    await questions[0].answer(25)
    await showEnd()
    await questions[1].refuse()
    // The end is still in view after the failure. Only leaving it and coming back may repeat the
    // question, or a failing back end would be asked without pause.
    await showEnd()
    expect(questions).toHaveLength(2)
    await showEnd(false)
    await showEnd()
    await questions[2].answer(25)
    expect(rows.value).toEqual(upTo(20))
  })

  test('says that nothing came, and tries again when asked to', async () => {
    const { rows, text, tap } = await open()
    await questions[0].refuse()
    expect(text()).toContain('加载失败')
    await tap('.retry')
    await questions[1].answer(3)
    expect(rows.value).toEqual(upTo(3))
  })

  test('never lets the answer to an older question replace a newer one', async () => {
    const { rows, list } = await open()
    await questions[0].answer(25)
    await showEnd()
    ;(list.vm as unknown as Methods)[method as string](argument)
    await flushPromises()
    await questions[2].answer(4)
    // Page 2 of the older run arrives after the restart has been answered, and its rows must be
    // dropped.
    await questions[1].answer(25)
    expect(rows.value).toEqual(upTo(4))
  })

  test('says when there is nothing', async () => {
    const { text } = await open()
    // Before the first answer nobody knows whether there are rows, so nothing is said yet.
    expect(text()).toBe('')
    await questions[0].answer(0)
    expect(text()).toMatch(/^暂无/)
  })
})

describe('a list that follows its query', () => {
  test('starts over when a field changes, at the second try too, and keeps the old rows until then', async () => {
    // The query brings a `pageNo` of its own, which must not win: the restart asks for page 1.
    const queryParam = reactive({ keyword: '', pageNo: 7 })
    const { rows } = screen(ZvPagingList, { url: 'rows', queryParam })
    await questions[0].answer(25)
    await showEnd()
    await questions[1].answer(25)
    queryParam.keyword = '稻'
    await flushPromises()
    expect(questions[2].data).toEqual({ keyword: '稻', pageNo: '1', pageSize: '10' })
    // A refused restart leaves the 20 old rows standing. The next try has to ask for page 1 again
    // and not for page 3.
    await questions[2].refuse()
    expect(rows.value).toHaveLength(20)
    await showEnd(false)
    await showEnd()
    await questions[3].answer(2)
    expect(rows.value).toEqual(upTo(2))
  })

  test('reloads everything on screen in one question and goes on behind it', async () => {
    const { rows, list } = screen(PagingList, { url: 'rows', pageSize: 4, queryMethod: 'POST' })
    await questions[0].answer(20)
    await showEnd()
    await questions[1].answer(20)
    ;(list.vm as unknown as { refresh(): void }).refresh()
    await questions[2].answer(20)
    await showEnd()
    await questions[3].answer(20)
    expect(asked()).toEqual([
      [1, 4],
      [2, 4],
      [1, 8],
      [3, 4],
    ])
    expect(questions.map(({ method }) => method)).toEqual(Array(4).fill('POST'))
    expect(rows.value).toEqual(upTo(12))
  })

  test('takes a whole list at once', async () => {
    const { rows, text } = screen(ZvPagingList, { url: 'rows', isPaging: false, queryMethod: 'post' })
    // The result is a bare list and not a page. Its 30 rows are all taken, although the question
    // still names a size of 10.
    await questions[0].answer(0, upTo(30))
    expect(questions[0]).toMatchObject({ method: 'POST', data: { pageNo: 1, pageSize: 10 } })
    expect(rows.value).toHaveLength(30)
    expect(text()).toContain('没有更多数据了')
  })

  test('asks nothing without a path or while it is inert', async () => {
    const bare = screen(ZvPagingList, {})
    const inert = screen(ZvPagingList, { url: 'rows', isFirst: true })
    expect([bare.text(), inert.text()]).toEqual(['暂无内容', ''])
    // A list without a path still draws the rows that its owner puts in.
    bare.rows.value = upTo(2)
    await flushPromises()
    expect(bare.text()).toContain('1 2')
    expect(bare.text()).toContain('没有更多数据了')
    expect(questions).toEqual([])
  })

  test('waits until its screen has prepared the query', async () => {
    const props = reactive({ url: 'rows', initDone: false, queryParam: {} })
    screen(PagingList, props)
    // Changing the query would normally start the list over, but not before `initDone`. Afterwards
    // one question goes out, not one for each change.
    props.queryParam = { type: '1' }
    await flushPromises()
    expect(questions).toEqual([])
    props.initDone = true
    await flushPromises()
    expect(questions).toHaveLength(1)
  })
})

test("depart-pages counts in its screen's own query object and follows a path that changed a moment ago", async () => {
  const params = reactive({ pageNo: 1, pageSize: 10, status: 2 })
  const props = reactive({ dataInterface: 'lamps', params, isAuto: false })
  const { list } = screen(DepartPages, props, 'data')
  await flushPromises()
  expect(questions).toEqual([])
  const { loadData, onRefresh } = list.vm as unknown as { loadData(): void; onRefresh(): void }
  loadData()
  await flushPromises()
  await questions[0].answer(25)
  await showEnd()
  await questions[1].answer(25)
  expect(questions[1].data).toEqual({ pageNo: '2', pageSize: '10', status: '2' })
  // The page number is written into the object the screen passed in, so the screen sees how far
  // the list has come.
  expect(params.pageNo).toBe(2)
  props.dataInterface = 'traps'
  // Called in the same tick as the change, before Vue has handed the new path down. Asking at once
  // would still use the old path.
  onRefresh()
  await flushPromises()
  expect(questions[2]).toMatchObject({ path: expect.stringMatching('traps$'), data: { pageNo: '1' } })
})
