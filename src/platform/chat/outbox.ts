import { forget, keep, kept } from './database'
import { fileAt, FileRefused, storeFile } from './files'
import type { AskedQuestions } from './questions'
import type { Carried } from './protocol'
import { readUnsent } from './reading'
import type { ChatSettings, ImMessage, NewFile } from './types'

/** A message that the service doesn't have yet, with the file that has to be stored first. */
export interface Unsent {
  message: ImMessage
  upload?: Blob
}

export type UploadHooks = Pick<NewFile, 'onProgress' | 'onUploaded' | 'onUploadFailed'>

interface Delivery extends Carried {
  message: ImMessage
  error?: unknown
}

const UPLOAD_ATTEMPTS = 3

/** The address at which a chosen picture was shown has gone with the earlier run. */
function shownAnew({ message, upload }: Unsent): Unsent {
  const file = upload instanceof Blob ? fileAt(URL.createObjectURL(upload)) : message.file
  return { message: { ...message, file }, upload }
}

/** Messages wait here until the service has them, however long it is away and even if the app is closed meanwhile. */
export class Outbox {
  /** Where files go at present. */
  settings!: ChatSettings
  /** What an earlier run left behind. */
  readonly leftovers: Promise<Unsent[]>
  /** By id: what waits, and what was given up. */
  readonly unsent = new Map<string, Unsent>()
  /** By session: settled once the last message has been handed to the service. */
  private turns = new Map<string, Promise<unknown>>()

  constructor(
    private account: string,
    private questions: AskedQuestions,
  ) {
    this.leftovers = kept('unsent', account).then((unsent) => readUnsent(unsent).map(shownAnew))
  }

  /** Keeps the order of a session: a text waits for the picture that was sent before it. */
  async deliver(message: ImMessage, upload?: Blob | Promise<Blob>, hooks?: UploadHooks): Promise<Delivery> {
    const { idClient, sessionId } = message
    this.unsent.set(idClient, { message })
    const turn = this.turns.get(sessionId)
    const handed = Promise.all([this.fileOf(message, upload, hooks), turn]).then(([file]) => ({
      answer: this.questions.ask('send', { ...message, file }),
    }))
    this.turns.set(
      sessionId,
      handed.catch(() => turn),
    )
    try {
      const carried = await (await handed).answer
      this.unsent.delete(idClient)
      this.onPhone(() => forget('unsent', this.account, idClient))
      return { message, ...carried }
    } catch (error) {
      const file = await Promise.resolve(upload).catch(() => undefined)
      const failed = { message: { ...message, failed: true }, upload: file }
      this.unsent.set(idClient, failed)
      this.remember(failed)
      return { message: failed.message, error }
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
