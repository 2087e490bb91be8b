import { computed, type Ref, watch } from 'vue'
import emptyPicture from '@/static/empty.svg'
import { type AskPage, pagedRows } from './pagedRows'

export interface FollowedListProps {
  /** Without it the list asks nothing and shows the rows that it is given. */
  url?: string
  /** Goes with every question; a change starts the list over. */
  queryParam?: object
  scrollY?: boolean
  /** While off, changes of the query load nothing. */
  initDone?: boolean
  showBottomTips?: boolean
  height?: string
  showEmpty?: boolean
  emptyText?: string
  /** While on, the list asks nothing and shows no empty view. */
  isFirst?: boolean
  emptyImg?: string
}

export const followedListDefaults = {
  url: '',
  queryParam: () => ({}),
  scrollY: true,
  initDone: true,
  showBottomTips: true,
  showEmpty: true,
  emptyText: '暂无内容',
  isFirst: false,
  emptyImg: emptyPicture,
}

/** Paged rows that follow a path and a query; `view` is what `list-view` draws of them. */
export function followedList<T>(
  props: Readonly<Required<Omit<FollowedListProps, 'height'>> & Pick<FollowedListProps, 'height'>>,
  rows: Ref<T[]>,
  askPage: (query: Record<string, unknown>) => ReturnType<AskPage<T>>,
  pageSize?: () => number,
) {
  const list = pagedRows(rows, (question) => askPage({ ...props.queryParam, ...question }), pageSize)
  const isInert = () => !props.url || props.isFirst

  /** With 1 the list starts over, otherwise it asks its next page. */
  async function loadData(reset?: 1) {
    if (!isInert()) await (reset ? list.load(1) : list.next())
  }

  /** Asks for everything on screen again and keeps the place. */
  async function refresh() {
    if (!isInert()) await list.refresh()
  }

  // The query is compared as text: one written out in a template is a new object at each drawing.
  watch(
    [() => props.url, () => JSON.stringify(props.queryParam)],
    ([url], [oldUrl]) => {
      const hasMoved = oldUrl !== undefined && url !== oldUrl
      // Another path has records of another kind.
      if (hasMoved) rows.value = []
      if (props.initDone || hasMoved) void loadData(1)
    },
    { immediate: true },
  )

  const view = computed(() => {
    const { height, scrollY, showBottomTips, emptyText, emptyImg } = props
    const isSettled = !props.url || ['more', 'noMore'].includes(list.status)
    const showNoData = props.showEmpty && !props.isFirst && isSettled
    return { list, count: rows.value.length, height, scrollY, showBottomTips, showNoData, emptyText, emptyImg }
  })

  return { view, loadData, refresh }
}
