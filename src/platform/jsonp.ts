import { withQuery } from './address'
import { Refusal } from './refusal'

const TIMEOUT = 8000

/**
 * Asks a service that answers browsers only with a script. The script runs in a frame of its own,
 * out of reach of the app and of what it stores.
 */
export async function jsonp<T>(url: string, query: Record<string, string>): Promise<T> {
  const script = document.createElement('script')
  script.src = withQuery(url, { ...query, callback: 'answer' })
  script.setAttribute('onerror', 'answer()')
  const frame = document.createElement('iframe')
  frame.hidden = true
  frame.setAttribute('sandbox', 'allow-scripts')
  frame.srcdoc = `<script>answer = (data) => parent.postMessage(data, '*')</script>${script.outerHTML}`
  document.body.append(frame)
  return answerOf<T>(frame).finally(() => frame.remove())
}

function answerOf<T>(frame: HTMLIFrameElement) {
  return new Promise<T>((resolve, reject) => {
    const fail = () => reject(new Refusal({ errMsg: 'jsonp:fail' }))
    const signal = AbortSignal.timeout(TIMEOUT)
    signal.onabort = fail
    addEventListener(
      'message',
      ({ source, data }: MessageEvent<T | undefined>) => {
        if (source === frame.contentWindow) data ? resolve(data) : fail()
      },
      { signal },
    )
  })
}
