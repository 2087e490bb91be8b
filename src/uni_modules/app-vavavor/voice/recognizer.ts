import { path } from '@/api/path'
import { $http } from '@/utils/http'
import { pause } from '@/utils/pause'
import { joinTexts } from './joinTexts'
import { createResampler } from './resampler'
import { SpeechFailure, SpeechLine, type SpeechToken } from './speechLine'

const speechToken = path<SpeechToken>()('intelligent/speech/getToken')

/** Speech is counted in samples. */
const SECOND = 16000
const LEAST_FRAME = SECOND / 20
const LINE = 60 * SECOND
/** The end of what one line has heard is said again on the next, so that no word is cut in two. */
const OVERLAP = 5 * SECOND
/** Not worth another line. */
const REMNANT = 1.2 * SECOND
const MOST_WAITING = 3 * SECOND
const LINES = 2
const LONGEST = LINES * LINE - (LINES - 1) * OVERLAP

export type Recognizer = ReturnType<typeof createRecognizer>

interface Listener {
  /** All that has been understood so far. */
  text(text: string): void
  failed(failure: unknown): void
}

async function askToken() {
  const { result } = await $http.get(speechToken, {}, null, { showLoading: false })
  if (!result?.appkey || !result.token) throw new SpeechFailure('语音服务暂不可用，请稍后再试')
  return result
}

/** Has one recording turned into text while it goes on. */
export function createRecognizer(listener: Listener) {
  const audio = new Int16Array(LONGEST)
  let length = 0
  let isStopped = false
  let resample: ReturnType<typeof createResampler> | undefined
  const lines: SpeechLine[] = []

  async function transmit(token: SpeechToken) {
    const endings: Promise<void>[] = []
    for (let next = 0; ; next -= OVERLAP) {
      const line = new SpeechLine(token, () => listener.text(joinTexts(lines.map(({ text }) => text))))
      lines.push(line)
      await line.started
      next = await send(line, next)
      endings.push(line.stop().catch(listener.failed))
      if (isStopped && length - next < REMNANT) break
      if (lines.length === LINES) throw new SpeechFailure(`已识别${next / SECOND}秒，之后的内容不再识别`)
      token = await askToken()
    }
    await Promise.all(endings)
  }

  /** Sends what comes in from this sample on; gives the first one for which the line has no room. */
  async function send(line: SpeechLine, next: number) {
    const end = next + LINE
    while (next < end && !(isStopped && next === length)) {
      if (line.failure) throw line.failure
      const frame = audio.subarray(next, Math.min(next + SECOND, length, end))
      const isWorthSending = frame.length >= LEAST_FRAME || next + frame.length === end || isStopped
      if (line.waiting > MOST_WAITING) await pause(100)
      else if (!isWorthSending) await pause(20)
      else {
        line.send(frame)
        next += frame.length
        await pause(0)
      }
    }
    return next
  }

  return {
    /** Gets ready to hear; speech before that is lost. */
    async start() {
      try {
        const token = await askToken()
        if (!isStopped) transmit(token).catch(listener.failed)
      } catch (failure) {
        listener.failed(failure)
      }
    },
    hear(samples: Int16Array, rate: number) {
      if (isStopped) return
      if (rate < SECOND) return listener.failed(new SpeechFailure('麦克风的采样率过低，无法识别'))
      resample ??= createResampler(rate, SECOND)
      const heard = resample(samples).slice(0, LONGEST - length)
      audio.set(heard, length)
      length += heard.length
    },
    /** The final text comes a little later. */
    stop() {
      isStopped = true
    },
  }
}
