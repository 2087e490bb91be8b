/**
 * What others have refused or left without an answer, with the members of what they said. Whoever asked has told the user.
 * Anything else that is thrown is a fault of the program, and heard.
 */
export class Refusal extends Error {
  code?: number | string
  errMsg?: string
  /** An answer that is no record; what a form has refused. */
  data?: unknown

  constructor(said?: unknown) {
    super()
    Object.assign(this, typeof said === 'object' ? said : { data: said })
  }
}

/** For `catch`: tells the user about a refusal, which then goes on as any fault does. */
export const onRefusal =
  (tell: (refusal: Refusal) => unknown) =>
  (reason: unknown): never => {
    if (reason instanceof Refusal) tell(reason)
    throw reason
  }
