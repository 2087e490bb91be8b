import { toRefs } from 'vue'
import type { ReactionType } from '@/api/modules/farmerServices'
import { onLoad, usePage } from '@/platform/pages'
import { userMarks } from './userMarks'

interface Options {
  articleType?: ReactionType
  /** The query key of the record's id; "id" serves where it is missing. */
  idAlias?: string
  readAfter?: () => unknown
  likeAfter?: () => unknown
  collectAfter?: () => unknown
}

/** Marks on the record that a screen shows, for screens without the bar: opening one counts as a view. */
export function userOperationMixin({ articleType = 'JOB', idAlias = 'id', ...after }: Options = {}) {
  const { query } = usePage()
  const articleId = query[idAlias] || query.id || ''
  const { marks, checkLike, checkCollect, contact, ...user } = userMarks(() => ({ id: articleId, type: articleType }))
  const { hasRead, hasLike, hasCollect } = toRefs(marks)

  const read = async () => (await user.read()) && after.readAfter?.()
  const like = async () => (await user.like()) && after.likeAfter?.()
  const collect = async () => (await user.collect()) && after.collectAfter?.()

  onLoad(() => {
    void read()
    void checkLike()
    void checkCollect()
  })

  return { articleId, hasRead, hasLike, hasCollect, read, like, collect, checkLike, checkCollect, contact }
}
