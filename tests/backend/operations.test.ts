/*
 * Checks page, queryById, save and remove as plain functions, without a request. Each takes a
 * table and returns a function of what was sent and of the call, which carries the rows of a Store
 * and the person who asks. A new Store before each case keeps what one case saves out of the next.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import type { Call } from '../../backend/call'
import { page, queryById, remove, save } from '../../backend/operations'
import { people } from '../../backend/people'
import { Store } from '../../backend/store'

/**
 * A row belongs to somebody through createBy, as row 1, or through subjectId, as row 2; the other
 * two have neither.
 */
const reports = [
  { id: '1', town: '白鹭镇', title: '红火蚁', handleDate: '2026-05-01 08:00:00', createBy: '101' },
  { id: '2', town: '竹坞镇', title: '加拿大一枝黄花', handleDate: '2026-05-02 23:59:59', subjectId: '2001' },
  { id: '3', town: '', title: '黄花', handleDate: '2026-05-03 00:00:00' },
  { id: '4', town: '白鹭镇', title: '福寿螺', handleDate: '', count: 0 },
]

let store: Store
/**
 * The method rows is bound because it would lose its store when called from this object. The cast
 * hides that a call may have more fields, so an operation that reads others finds them undefined.
 */
const as = (phone: string) => {
  const me = people.find((one) => one.phone === phone)
  return { rows: store.rows.bind(store), me, person: me, request: { method: 'POST', path: 'reports' } } as Call
}
const ids = (sent: object, choice = {}, call = as('13900000002')) =>
  page(reports, choice)(sent, call).records.map(({ id }) => id)

beforeEach(() => (store = new Store()))

describe('a list', () => {
  // The end of a range takes in its whole day: row 2 at 23:59:59 on 2 May is found, row 3 one
  // second later is not.
  it.each([
    ['equal to a text', { town: '白鹭镇' }, ['1', '4']],
    ['that hold a text between stars', { title: '*黄花*' }, ['2', '3']],
    ['all between two stars alone', { title: '**' }, ['1', '2', '3', '4']],
    ['of some days, the last one whole', { handleDate_begin: '2026-05-01', handleDate_end: '2026-05-02' }, ['1', '2']],
    ['with a number sent as text', { count: '0' }, ['4']],
    ['that have the id', { id: 3 }, ['3']],
    [
      'all when nothing is wanted',
      { town: '', title: null, id: 'null', handleDate_end: undefined, other: '1' },
      ['1', '2', '3', '4'],
    ],
  ])('answers rows %s', (_, sent, expected) => {
    expect(ids(sent)).toEqual(expected)
  })

  it('searches where equality would be too strict, and shows people what is theirs', () => {
    expect(ids({ title: '黄花' }, { search: ['title'] })).toEqual(['2', '3'])
    expect(ids({}, { mine: true })).toEqual(['2'])
    expect(ids({}, { mine: true }, as('13900000001'))).toEqual(['1'])
  })
})

describe('saving', () => {
  it('adds what comes without an id and lays the rest over the stored row', () => {
    const call = as('13900000001')
    const put = save(reports)
    const { id } = put({ id: '', title: '蚜虫', town: '云岭镇' }, call)
    put({ id, title: '蚜虫成灾' }, call)
    expect(id).toMatch(/^\d{19}$/)
    expect(queryById(reports)({ id }, call)).toMatchObject({ id, title: '蚜虫成灾', town: '云岭镇', createBy: '101' })
    // Four rows and one more: the second put found the first by its id.
    expect(ids({})).toHaveLength(5)
  })

  it('leaves alone what belongs to others', () => {
    const call = as('13900000003')
    for (const id of ['1', '2']) {
      expect(() => save(reports)({ id, title: '' }, call)).toThrow('没有操作权限')
      expect(() => remove(reports)({ id }, call)).toThrow('没有操作权限')
    }
    expect(ids({})).toHaveLength(4)
  })
})
