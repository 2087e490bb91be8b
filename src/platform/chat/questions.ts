import { Refusal } from '../refusal'
import type { Answer, Questions } from './protocol'
import { answers } from './reading'

type Question = keyof Questions

interface Asked {
  name: Question
  data: unknown
  answered(result: unknown): void
  refused(error: unknown): void
}

let lastId = 0

/** What the service has been asked. Until it answers, every question is asked again, in order, on each new connection. */
export class AskedQuestions {
  private open = new Map<number, Asked>()
  private say?: (text: string) => void

  ask<Q extends Question>(name: Q, ...[data]: Parameters<Questions[Q]>) {
    return new Promise<ReturnType<Questions[Q]>>((answered, refused) => {
      const id = ++lastId
      this.open.set(id, { name, data, answered: answered as Asked['answered'], refused })
      this.put(id)
    })
  }

  /** The service listens from now on. */
  resume(say: (text: string) => void) {
    this.say = say
    for (const id of this.open.keys()) this.put(id)
  }

  pause() {
    this.say = undefined
  }

  settle({ id, result, error }: Answer) {
    const asked = this.open.get(id)
    this.open.delete(id)
    if (error === undefined) asked?.answered(answers[asked.name](result))
    else asked?.refused(new Refusal({ message: error }))
  }

  private put(id: number) {
    const { name, data } = this.open.get(id)!
    this.say?.(JSON.stringify({ id, name, data }))
  }
}
