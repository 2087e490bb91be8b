import { forget, keep, kept } from './database'
import { FileRefused, storeFile } from './files'
import type { AskedQuestions } from './questions'
import type { ChatSettings, ImMessage, ImSession, NewFile } from './types'

/** A message on its way, with the file that has to be stored first. */
export interface Unsent {
  message: ImMessage
  upload?: Blob
}

export type UploadHooks = Pick<NewFile, 'onProgress' | 'onUploaded' | 'onUploadFailed'>

interface Delivery {
  message: ImMessage
  /** The session as the service has it now; missing when the message was refused. */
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

  constructor(
    private account: string,
    private questions: AskedQuestions,
  ) {
    this.leftovers = kept('unsent', account)
  }

  async deliver({ message, upload }: Unsent, hooks?: UploadHooks): Promise<Delivery> {
    const { idClient } = message
    this.onPhone(() => keep('unsent', this.account, idClient, { message, upload }))
    try {
      const file = upload ? await this.store(upload, hooks) : message.file
      return await this.questions.ask('send', { ...message, file })
    } catch (error) {
      return { message, error }
    } finally {
      this.onPhone(() => forget('unsent', this.account, idClient))
    }
  }

  /** A lost connection only delays it; a file that fails to arrive over a standing one is given up. */
  private async store(upload: Blob, hooks: UploadHooks = {}) {
    for (let attempt = 1; ; attempt++) {
      try {
        const file = await storeFile(this.settings, upload, hooks.onProgress)
        hooks.onUploaded?.(file)
        return file
      } catch (error) {
        if (error instanceof FileRefused || attempt === UPLOAD_ATTEMPTS) {
          hooks.onUploadFailed?.(error)
          throw error
        }
        await this.questions.ask('isOnline', this.account)
      }
    }
  }

  /** Without the phone's database messages wait all the same, only not beyond the end of the app. */
  private onPhone(change: () => Promise<unknown>) {
    this.leftovers.then(change).catch(() => {})
  }
}
