import { socketAddress } from '@/platform/address'
import { farmerConfig } from '../config'

export interface SpeechToken {
  appkey: string
  token: string
}

interface SpeechEvent {
  header: { name: string; status?: number }
  payload?: { result?: string }
}

/** Its message is for the user. */
export class SpeechFailure extends Error {}

const PATIENCE = 10_000
const TOKEN_REFUSED = 40000001

/** The service's own words may repeat the token, so they are neither shown nor logged. */
function failureOf(status?: number) {
  return new SpeechFailure(
    status === TOKEN_REFUSED ? '语音服务的授权已过期，请重新录音' : `语音识别失败（${status ?? '未知原因'}）`,
  )
}

const randomId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join('')

/** One connection to the speech service, which hears a minute on it at most. */
export class SpeechLine {
  /** What the service has understood so far. */
  text = ''
  /** Why it hears nothing more. */
  failure?: SpeechFailure
  /** Settles once the service is ready to hear. */
  readonly started: Promise<void>
  private socket: WebSocket
  private task = randomId()
  private answer!: { event: string; settle: (failure?: SpeechFailure) => void }

  constructor(
    private token: SpeechToken,
    private understood: () => void,
  ) {
    const address = `${farmerConfig.speechGateway}ws/v1?token=${encodeURIComponent(token.token)}`
    this.socket = new WebSocket(socketAddress(address))
    this.socket.onopen = () => this.command('StartRecognition', start)
    this.socket.onmessage = ({ data }) => {
      if (typeof data === 'string' && data.startsWith('{')) this.hear(JSON.parse(data) as SpeechEvent)
    }
    this.socket.onclose = () => this.fail(new SpeechFailure('语音服务已断开，请稍后再试'))
    this.started = this.answered('RecognitionStarted', '语音服务没有响应，请稍后再试')
  }

  /** So many samples still wait to leave the phone. */
  get waiting() {
    return this.socket.bufferedAmount / Int16Array.BYTES_PER_ELEMENT
  }

  send(samples: Int16Array<ArrayBuffer>) {
    this.socket.send(samples)
  }

  /** Ends with the final text. */
  async stop() {
    if (this.failure) throw this.failure
    this.command('StopRecognition')
    await this.answered('RecognitionCompleted', '停止识别返回结果超时')
    this.socket.close()
  }

  private command(name: string, payload?: { payload: object; context: object }) {
    const { appkey } = this.token
    const header = { message_id: randomId(), task_id: this.task, appkey, namespace: 'SpeechRecognizer', name }
    this.socket.send(JSON.stringify({ header, ...payload }))
  }

  private answered(event: string, tooLate: string) {
    return new Promise<void>((resolve, reject) => {
      const timer = setTimeout(() => this.fail(new SpeechFailure(tooLate)), PATIENCE)
      const settle = (failure?: SpeechFailure) => {
        clearTimeout(timer)
        if (failure) reject(failure)
        else resolve()
      }
      this.answer = { event, settle }
    })
  }

  private hear({ header: { name, status }, payload }: SpeechEvent) {
    if (name === 'TaskFailed') return this.fail(failureOf(status))
    if (name === 'RecognitionResultChanged') this.text = payload?.result ?? ''
    if (name === 'RecognitionCompleted') this.text = payload?.result || this.text
    if (name === this.answer.event) this.answer.settle()
    this.understood()
  }

  private fail(failure: SpeechFailure) {
    this.failure ??= failure
    this.answer.settle(this.failure)
    this.socket.close()
  }
}

const start = {
  payload: {
    format: 'pcm',
    sample_rate: 16000,
    enable_intermediate_result: true,
    enable_punctuation_prediction: true,
    enable_inverse_text_normalization: true,
  },
  context: {},
}
