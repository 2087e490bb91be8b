import { computed, type Ref, ref, watch } from 'vue'
import { onReturn } from '@/mixins/onReturn'
import { onHide } from '@/platform/pages'
import { type AskPage, pagedRows } from './pagedRows'

/** What a list with a path and a query can be told. */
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
  /** Pulling the list down asks for it anew. */
  pullDown?: boolean
  /** What has been loaded is asked for again whenever the user comes back. */
  refreshes?: boolean
  /** Stands below the last record. */
  endText?: string
}

export const followedListDefaults = {
  url: '',
  queryParam: () => ({}),
  scrollY: true,
  initDone: true,
  showBottomTips: true,
  showEmpty: true,
  emptyText: '暂无内容',
}

/** While a list is set up: paged rows that follow a path and a query; `view` is what `list-view` draws of them. */
export function followedList<T>(
  props: Readonly<FollowedListProps>,
  rows: Ref<T[]>,
  askPage: (query: Record<string, unknown>, quiet: boolean) => ReturnType<AskPage<T>>,
  pageSize?: () => number,
) {
  const list = pagedRows(rows, (question, quiet) => askPage({ ...props.queryParam, ...question }, quiet), pageSize)
  const isInert = () => !props.url || props.isFirst
  /** Whether anything was asked since the user last left the page. */
  let isNew = false

  /** With 1 the list starts over, otherwise it asks its next page. */
  async function loadData(reset?: 1, quiet?: boolean) {
    isNew = true
    if (!isInert()) await (reset ? list.load(1, quiet) : list.next())
  }

  /** Asks for everything on screen again and keeps the place. */
  async function refresh() {
    isNew = true
    if (!isInert()) await list.refresh()
  }

  const choices = ref(0)
  /** To be called at each choice of the user: the same one once more asks again if it has failed, and only then. */
  const askAgain = () => void choices.value++

  // The query is compared as text: one written out in a template is a new object at each drawing.
  watch(
    [() => props.url, () => JSON.stringify(props.queryParam), choices],
    ([url, query], [oldUrl, oldQuery]) => {
      if (url === oldUrl && query === oldQuery) return void (list.failed && loadData())
      const hasMoved = oldUrl !== undefined && url !== oldUrl
      // Another path has records of another kind.
      if (hasMoved) rows.value = []
      if (props.initDone || hasMoved) void loadData(1)
    },
    { immediate: true },
  )

  if (props.refreshes) {
    onHide(() => (isNew = false))
    // Whoever comes back from the login without signing in isn't sent there again.
    onReturn(() => (isNew && !list.failed) || list.isBarred || refresh())
  }

  const view = computed(() => {
    const { url, height, scrollY = true, showBottomTips, emptyText, emptyImg, endText } = props
    const isSettled = !url || ['more', 'noMore'].includes(list.status)
    return {
      list,
      count: rows.value.length,
      height,
      scrollY,
      showBottomTips,
      showNoData: props.showEmpty && !props.isFirst && isSettled,
      emptyText,
      emptyImg,
      endText,
      reload: props.pullDown ? () => loadData(1) : undefined,
      onMore: () => loadData(),
    }
  })

  return { view, loadData, refresh, askAgain }
}
