/*
 * Opens screens one after another while the back end answers in one of several disturbed ways, and
 * gathers every fault noticed into one set. visitScreens starts the app once and registers a test
 * for each entry of answers. Each test signs in a user, wraps fetch so that the chosen answer
 * alters the replies, and goes through that user's addresses. The wrapper, the console and
 * rejected promises all feed the same loop: note() and the checks add to found, which must be
 * empty at the end. The promise in left, made anew for each visit, lets one kind of answer wait
 * until its screen has been left.
 */
import { expect, test, vi } from 'vitest'
import { account } from '@/api/modules/account'
import { pagesConfig } from '@/pagesConfig'
import { feedback } from '@/platform/feedback'
import { relaunch } from '@/platform/pages'
import { Refusal } from '@/platform/refusal'
import { buildRoutes } from '@/platform/routes'
import { setStorage } from '@/platform/storage'
import { $http } from '@/utils/http'
import { startApp } from './app'
import { installBackend } from './backend'

vi.mock('@/platform/chat/database', () => ({ keep: async () => {}, forget: async () => {}, kept: async () => [] }))

/** Texts where numbers belong, numbers where texts do, and neither where a list does. */
function exchanged(_key: string, value: unknown) {
  if (typeof value === 'number') return `${value}个`
  if (typeof value === 'string') return 12345
  // A list is seen after its items, because a JSON reviver works from the inside out: [1, 2] is
  // first ['1个', '2个'] and then this text. An empty list becomes the text too, while a list of
  // records stays a list.
  return Array.isArray(value) && typeof value[0] !== 'object' ? '不是列表' : value
}

/** Of each record its id alone, with what it holds in lists and records of its own. */
const thinned = (key: string, value: unknown) =>
  typeof value === 'object' || ['id', 'pages', 'total', 'current'].includes(key) || /^\d*$/.test(key)
    ? value
    : undefined

const envelope = (result: unknown) => JSON.stringify({ success: true, code: 200, message: '操作成功', result })

/**
 * A reviver that returns undefined removes the field. Places in a list and the root arrive under
 * keys of digits or an empty key, which is why thinned lets those through. A reply that is no JSON
 * counts as a null result, and the new envelope says success whatever the old one said.
 */
const changed = (reviver: (key: string, value: unknown) => unknown) => async (reply: Response) => {
  const { result } = (await reply.json().catch(() => ({}))) as { result?: unknown }
  return new Response(envelope(JSON.parse(JSON.stringify(result ?? null), reviver)))
}

type Answer = (reply: Response) => Response | Promise<Response>

/** Lets those answers come that a screen has waited for until the user left it. */
let leave = () => {}
let left = Promise.resolve()

const answers: Record<string, Answer> = {
  'the usual answers': (reply) => reply,
  'empty answers': () => new Response(envelope(null)),
  'empty records': () => new Response(envelope({})),
  // The refusal is in the body alone, with the HTTP status still 200; the broken server below
  // fails in its status and sends no JSON either.
  refusals: () => new Response(JSON.stringify({ success: false, code: 500, message: '余量不足' })),
  'a broken server': () => new Response('<h1>Bad Gateway</h1>', { status: 502 }),
  'fields of the wrong kind': changed(exchanged),
  'records without their fields': changed(thinned),
  'no answer before the user leaves': async (reply) => {
    // Read when the reply is there, so it is the promise of the visit that is open at that moment.
    await left
    return reply
  },
}

/** One address is kept for old codes and shows nothing. */
const paths = buildRoutes(pagesConfig).flatMap(({ path }) => (path.endsWith('/scanSwitch') ? [] : path))

/**
 * Opens all screens below these folders, each with the parameters that others open it with: people's phone numbers with
 * addresses. Whatever the back end answers, nothing is thrown, blank, or locked for good.
 */
export async function visitScreens(folders: string[], opened: Record<string, string[]>) {
  const backend = installBackend()
  const found = new Set<string>()
  let address = ''
  function note(reason: unknown) {
    if (reason instanceof Refusal) return
    const { stack = String(reason) } = (reason ?? {}) as Partial<Error>
    found.add(`${address}: ${stack.split('\n', 3).join(' ')}`)
  }
  const app = await startApp(note)
  // The listener of the test setup throws such reasons again; here they are noted with the address
  // instead, so that one run lists all faults.
  process.removeAllListeners('unhandledRejection').on('unhandledRejection', note)

  const named = Object.values(opened).flat()
  const plain = paths.filter(
    (path) => folders.some((folder) => path.startsWith(folder)) && !named.some((one) => one.split('?')[0] === path),
  )
  // At least one user must be given: the first one also visits the screens that nobody opens with
  // parameters.
  const [first, ...others] = Object.entries(opened)
  const visits = [[first[0], [...first[1], ...plain]] as const, ...others]

  /** The mask says that something comes. */
  const isShown = () => {
    const content = app.screen()?.querySelector('.content')
    if (!content || feedback.loading !== undefined) return Boolean(content)
    return /\S/.test(content.textContent) || content.querySelector('img, svg, canvas, video, iframe, input') !== null
  }

  test.each(Object.entries(answers))(
    'every screen stands with %s',
    async (_, answer) => {
      const ask = globalThis.fetch
      let waiting = 0
      found.clear()
      vi.spyOn(console, 'warn').mockReturnValue()
      vi.spyOn(console, 'error').mockImplementation(note)

      for (const [phone, addresses] of visits) {
        // The user signs in and is loaded without the wrapper below, so that disturbed answers
        // begin only with the screens.
        globalThis.fetch = ask
        setStorage('token', backend.signIn(phone))
        await $http.get(account.getUserInfo)
        globalThis.fetch = async (...request) => {
          waiting++
          const reply = await ask(...request)
          // Counted down before the answer is altered, so a reply held back until the user leaves
          // does not keep the check for a blank screen waiting.
          waiting--
          return answer(reply)
        }
        // Assigns the outer variable, from which note() takes the name of the screen at fault.
        for (address of addresses) {
          const leaveLast = leave
          // The new promise must exist before the relaunch, so that the next screen's requests
          // wait for it. The former one is resolved only after the relaunch, and its answers thus
          // reach a screen that is already gone.
          left = new Promise((resolve) => (leave = resolve))
          await relaunch(encodeURI(address))
          leaveLast()
          await vi.dynamicImportSettled()
          await vi
            .waitFor(() => expect(isShown() && !waiting).toBe(true), { timeout: 1500, interval: 10 })
            .catch(() => found.add(`${address}: blank`))
          dispatchEvent(new Event('pagehide'))
          // The loop types nothing, so a key of typed text in the storage means that a screen took
          // its own filling in for the user's.
          const isTyped = Object.keys(sessionStorage).some((key) => key.includes(' typed '))
          if (isTyped && answer === answers['the usual answers'])
            found.add(`${address}: nobody has typed what waits there`)
          // Up to nine characters on either side are kept, enough to find the place in the markup.
          const [slip] = /.{0,9}(undefined|NaN).{0,9}/.exec(app.screen().outerHTML) ?? []
          if (slip) found.add(`${address}: ${slip}`)
        }
      }
      address = 'after the last one'
      await relaunch('/pages/login/loginPhone')
      leave()
      await vi.waitFor(() => expect(feedback.loading).toBeUndefined()).catch(() => found.add('a mask stays'))
      expect([...found]).toEqual([])
    },
    120000,
  )
}
