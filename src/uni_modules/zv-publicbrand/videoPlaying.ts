import { computed, nextTick, ref, shallowRef, watch } from 'vue'
import { tapLock } from '@/mixins/tapLock'
import { pageSeen } from '@/mixins/pageSeen'
import { usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { ifAnswered } from '@/utils/reply'
import { type BrandVideo, publicBrandApi } from './api'

/** So many videos around the one in view have a player. */
const REACH = 10

/** Videos that follow one another under the thumb: only the one in view plays. */
export function videoPlaying() {
  const { query, opener } = usePage()
  const { locked } = tapLock()
  const isSeen = pageSeen()
  const videos = ref<BrandVideo[]>([])
  const current = ref(0)
  const paused = ref(false)
  const failed = ref(false)
  const players = new Map<string, HTMLVideoElement>()
  let pages = { asked: 0, all: 1 }
  /** The one that was tapped, which may lie beyond the first page. */
  const tapped = shallowRef<BrandVideo>()
  opener.on<BrandVideo>('passDetail', (video) => (tapped.value = video))

  const playing = computed(() => videos.value[current.value])
  const playerOf = (video?: BrandVideo) => video && players.get(video.id)

  /** The tapped video changes places with the first one. */
  function inOrder(records: BrandVideo[]) {
    const place = tapped.value ? records.findIndex(({ id }) => id === tapped.value!.id) : Number(query.initIndex ?? 0)
    if (place < 0) return [tapped.value!, ...records]
    const ordered = [...records]
    if (place && records[place]) [ordered[0], ordered[place]] = [records[place], records[0]]
    return ordered
  }

  async function loadMore() {
    if (pages.asked >= pages.all) return
    const before = pages
    pages = { ...pages, asked: pages.asked + 1 }
    const question = { pageNo: pages.asked, pageSize: 10 }
    const reply = await ifAnswered($http.get(publicBrandApi.getVideos, question, null, { showLoading: false }))
    failed.value = !reply
    if (!reply) return void (pages = before)
    pages.all = reply.result?.pages ?? 0
    const known = new Set(videos.value.map(({ id }) => id))
    const records = recordsIn(reply.result).filter(({ id }) => !known.has(id))
    videos.value = before.asked ? [...videos.value, ...records] : inOrder(records)
    if (!before.asked) await play()
    else if (!records.length) await loadMore()
  }

  async function play() {
    if (!isSeen.value) return
    paused.value = false
    await nextTick()
    for (const [id, player] of players) if (id !== playing.value?.id) player.pause()
    const player = playerOf(playing.value)
    // Browsers may refuse to begin with sound before the first tap; one that the user has swiped past ends here too.
    await player?.play().catch(() => (paused.value ||= player === playerOf(playing.value)))
  }

  function pause() {
    paused.value = true
    playerOf(playing.value)?.pause()
  }

  function show(index: number) {
    current.value = index
    void play()
    if (index === videos.value.length - 1) void loadMore()
  }

  const mark = (path: string, { id }: BrandVideo) => $http.put(path, { id }, null, { formData: true })

  async function countPlay(video: BrandVideo) {
    await mark(publicBrandApi.addWatches, video)
    video.playCount = (video.playCount ?? 0) + 1
  }

  /** The video as the back end has it now, as far as it can be found. */
  async function present({ id, title }: BrandVideo) {
    const question = { pageNo: 1, pageSize: 10, title }
    const reply = await ifAnswered($http.get(publicBrandApi.getVideos, question, null, { quiet: true }))
    return recordsIn(reply?.result).find((video) => video.id === id)
  }

  const like = locked(async (video: BrandVideo) => {
    // The path only turns a like round: what a lost answer or another phone has changed already stays.
    const now = await present(video)
    const isDone = now && !now.like !== !video.like
    if (!isDone) await mark(publicBrandApi.putLike, video)
    const added = video.like ? -1 : 1
    video.likeCount = ((now ?? video).likeCount ?? 0) + (isDone ? 0 : added)
    video.like = !video.like
    $toast.showSuccess(video.like ? '点赞成功' : '取消点赞')
  })

  watch(isSeen, (seen) => (seen ? void play() : pause()))
  void loadMore()

  return {
    videos,
    current,
    paused,
    failed,
    loadMore,
    isNear: (index: number) => Math.abs(index - current.value) <= REACH,
    /** Takes the player of a video when it comes, and forgets it when it goes. */
    keep: (id: string) => (player: unknown) =>
      player ? players.set(id, player as HTMLVideoElement) : players.delete(id),
    show,
    turn: () => (paused.value ? void play() : pause()),
    countPlay,
    like,
  }
}
