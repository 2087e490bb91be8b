import { forget, keep, kept } from './database'
import { FileRefused, storeFile } from './files'
import type { AskedQuestions } from './questions'
import { readNews } from './reading'
import type { ChatSettings, ImMessage, ImSession, NewFile } from './types'

/** A message that the service doesn't have yet, with the file that has to be stored first. */
export interface Unsent {
  message: ImMessage
  upload?: Blob
}

export type UploadHooks = Pick<NewFile, 'onProgress' | 'onUploaded' | 'onUploadFailed'>

interface Delivery {
  message: ImMessage
  /** The session as the service has it now; missing when the message has failed. */
  session?: ImSession
  error?: unknown
}

const UPLOAD_ATTEMPTS = 3

/** Messages wait here until the service has them, however long it is away and even if the app is closed meanwhile. */
export class Outbox {
  /** Where files go at present. */
  settings!: ChatSettings
  /** What an earlier run left behind. */
  readonly leftovers: Promise<Unsent[]>
  /** By id: what was given up, until it is sent again. */
  readonly failed = new Map<string, Unsent>()
  /** By session: settled once the last message has been handed to the service. */
  private turns = new Map<string, Promise<unknown>>()

  constructor(
    private account: string,
    private questions: AskedQuestions,
  ) {
    this.leftovers = kept<Unsent>('unsent', account).then((unsent) =>
      unsent.map(({ message, upload }) => ({ message: readNews<ImMessage>(JSON.stringify(message)), upload })),
    )
  }

  /** Keeps the order of a session: a text waits for the picture that was sent before it. */
  async deliver(message: ImMessage, upload?: Blob | Promise<Blob>, hooks?: UploadHooks): Promise<Delivery> {
    const { idClient, sessionId } = message
    const turn = this.turns.get(sessionId)
    const handed = Promise.all([this.fileOf(message, upload, hooks), turn]).then(([file]) => ({
      answer: this.questions.ask('send', { ...message, file }),
    }))
    this.turns.set(
      sessionId,
      handed.catch(() => turn),
    )
    try {
      const delivery = await (await handed).answer
      this.onPhone(() => forget('unsent', this.account, idClient))
      return delivery
    } catch (error) {
      const failed = { ...message, failed: true }
      const file = await Promise.resolve(upload).catch(() => undefined)
      this.failed.set(idClient, { message: failed, upload: file })
      this.remember({ message: failed, upload: file })
      return { message: failed, error }
    }
  }

  private async fileOf(message: ImMessage, reading?: Blob | Promise<Blob>, hooks?: UploadHooks) {
    const upload = await reading
    this.remember({ message, upload })
    return upload ? this.store(upload, hooks) : message.file
  }

  /** A lost connection only delays it; a file that fails to arrive over a standing one is given up. */
  private async store(upload: Blob, hooks: UploadHooks = {}) {
    for (let attempt = 1; ; attempt++) {
      try {
        const file = await storeFile(this.settings, upload, hooks.onProgress)
        hooks.onUploaded?.(file)
        return file
      } catch (error) {
        await this.questions.ask('isOnline', this.account)
        if (!(error instanceof FileRefused) && attempt < UPLOAD_ATTEMPTS) continue
        hooks.onUploadFailed?.(error)
        throw error
      }
    }
  }

  private remember(unsent: Unsent) {
    this.onPhone(() => keep('unsent', this.account, unsent.message.idClient, unsent))
  }

  /** Without the phone's database messages wait all the same, only not beyond the end of the app. */
  private onPhone(change: () => Promise<unknown>) {
    this.leftovers.then(change).catch(() => {})
  }
}
