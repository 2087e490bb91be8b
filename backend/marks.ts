/*
 * Keeps in one list who has marked which record in which way, and builds the operations that set,
 * take back and ask for such marks. An area passes its path and the name of the field with the
 * record's id to `marking`. As all go through `rows(marks)`, the counts follow each change.
 */
import type { Area, Call } from './call'

type Kind = 'like' | 'disgust' | 'collect' | 'share'

interface Mark {
  createBy: string
  target: string
  kind: Kind
}

/** What the sample people have collected. */
const marks: Mark[] = ['101', '102', '106'].flatMap((createBy) =>
  ['9101', '9104', '9202', '9206', '9301', '9401', '9403', '9502', '9507', '9601', '9608', '9701'].map((target) => ({
    createBy,
    target,
    kind: 'collect',
  })),
)

/**
 * For a guest the id is undefined and equals no `createBy`, so the answer is false, not a refusal.
 */
export const isMarked = (kind: Kind, target: string, { person, rows }: Pick<Call, 'person' | 'rows'>) =>
  rows(marks).some((mark) => mark.kind === kind && mark.target === target && mark.createBy === person?.id)

export const countMarks = (kind: Kind, target: string, { rows }: Call) =>
  rows(marks).filter((mark) => mark.kind === kind && mark.target === target).length

/** The operations by which people like, dislike and collect records; `field` carries the record's id. */
export function marking(path: string, field: string): Area {
  type Target = Record<typeof field, string>
  const remove =
    (kind: Kind) =>
    (input: Target, { me, rows }: Call) => {
      // The mark is cut out of the list itself; if there is none, nothing happens.
      const all = rows(marks)
      const index = all.findIndex(
        (mark) => mark.kind === kind && mark.target === input[field] && mark.createBy === me.id,
      )
      if (index >= 0) all.splice(index, 1)
    }
  // Taking the opposite back first keeps a person from both liking and disliking a record, and the
  // check keeps a repeated request from counting twice.
  const put = (kind: Kind, opposite?: Kind) => (input: Target, call: Call) => {
    if (opposite) remove(opposite)(input, call)
    if (!isMarked(kind, input[field], call)) {
      call.rows(marks).push({ kind, target: input[field], createBy: call.me.id })
    }
  }
  const has = (kind: Kind) => (input: Target, call: Call) => ({ value: isMarked(kind, input[field], call) })
  return {
    [`POST ${path}/like`]: put('like', 'disgust'),
    [`POST ${path}/cancelLike`]: remove('like'),
    [`GET ${path}/isLike`]: has('like'),
    [`POST ${path}/disgust`]: put('disgust', 'like'),
    [`POST ${path}/cancelDisgust`]: remove('disgust'),
    [`GET ${path}/isDisgust`]: has('disgust'),
    [`POST ${path}/collect`]: put('collect'),
    [`POST ${path}/cancelCollect`]: remove('collect'),
    [`POST ${path}/isCollected`]: has('collect'),
    [`GET ${path}/isShare`]: has('share'),
  }
}
