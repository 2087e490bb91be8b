import { pagesConfig } from '@/pagesConfig'
import { allPages } from '@/platform/routes'

/** What people say around the name of a screen; each is taken out once, in this order. */
const fillers = '查看 打开 跳转到 查找 查询 前往 查 看 啊 嗯 吧 go 跳转 跳 转'.split(' ')

/** The speech service ends what it hears like a sentence; titles have no such marks. */
const punctuation = /[，。、；：？！,.;:?!]/g

const screens = allPages(pagesConfig).map(({ path, style, meta }) => ({
  path: `/${path}`,
  label: style?.navigationBarTitleText ?? '',
  role: Number(meta?.role ?? 0),
}))

/** Only a login of the same kind is offered the screens of this role. */
const GUARDED_ROLE = 2
const LEAST_SCORE = 50

/** The screens whose titles are like what was said or typed, in menu order. */
export function findScreens(text: string, userRole: unknown) {
  const name = fillers.reduce((rest, filler) => rest.replace(filler, ''), text.replace(punctuation, ''))
  const isOffered = (role: number) => role !== GUARDED_ROLE || Number(userRole) === GUARDED_ROLE
  return screens.filter(({ label, role }) => similar(label, name) >= LEAST_SCORE && isOffered(role))
}

function similar(title: string, text: string) {
  if (!title || !text) return 0
  if (title === text) return 100
  if (title.includes(text) || text.includes(title)) return 80
  return 100 * (1 - distance(title, text) / Math.max(title.length, text.length))
}

/** So many characters have to be added, dropped or replaced to turn one text into the other. */
function distance(from: string, to: string) {
  let row = Array.from({ length: to.length + 1 }, (_, column) => column)
  for (const [index, character] of [...from].entries()) {
    const next = [index + 1]
    for (let column = 1; column < row.length; column++) {
      const replaced = row[column - 1] + (character === to[column - 1] ? 0 : 1)
      next.push(Math.min(replaced, row[column] + 1, next[column - 1] + 1))
    }
    row = next
  }
  return row.at(-1)!
}
