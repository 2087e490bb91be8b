import { type MaybeRefOrGetter, toValue } from 'vue'
import { type Check, firstFault } from '@/components/form/checks'
import { fieldFault } from '@/components/form/figures'
import { $toast } from '@/utils/feedback'
import type { Answer } from './answer'
import { formShared } from './formShared'
import { keepTyped } from './keepTyped'
import { lastSaved } from './lastSaved'

/** What becomes of what the user fills in. */
export interface FormWork<Form extends object, Given extends unknown[] = []> {
  /** What is refused, in the order of testing. */
  checks?: readonly Check<Form>[]
  warn?: (fault: string) => void
  /** A step of something longer may have nothing to save yet. */
  save?(): Promise<{ success: boolean } | undefined>
  /** Saves at each tap, also what has just been saved: a question, or one step of several. */
  repeats?: boolean
  /** What follows a save; the button waits for it too. It hears what `submit` was told. */
  finish(steps: ReturnType<typeof formShared>, ...given: Given): unknown
  /** What the user gives beside the form; it outlasts a reload and a new sign-in, too. */
  beside?: object
  /** Members that don't: codes sent to a phone, say; "all" for a login. */
  unkept?: 'all' | readonly string[]
  /** Names what it is about, where several ways lead to the same form. */
  about?: string
}

/** The one place below all forms: what a form holds and refuses, the save under way, and its end. */
export function useForm<Form extends object, Given extends unknown[] = []>(
  work: FormWork<NoInfer<Form>, Given> & { form: MaybeRefOrGetter<Form> },
  /** The stored record that fills the form first. */
  stored?: Answer<unknown>,
) {
  const steps = formShared()
  const { unkept, about } = work
  const typed = unkept !== 'all' && keepTyped([work.form, work.beside ?? {}], { stored, unkept, about })

  const wrongField = fieldFault()

  /** Tells the user what is refused, if anything is. */
  function refuses(checks = work.checks ?? []) {
    const { form, warn = $toast.showError } = work
    const fault = firstFault(toValue(form), checks) ?? wrongField()
    if (fault) warn(fault)
    return Boolean(fault)
  }

  const content = () => JSON.stringify([toValue(work.form), work.beside])
  const { isLast, keep } = lastSaved()

  async function complete(...given: Given) {
    const sent = content()
    if (work.save && (work.repeats || !isLast(sent))) {
      if (!(typed ? await typed.send(work.save) : (await work.save())?.success)) return
      keep(sent)
    }
    await work.finish(steps, ...given)
    // One that begins anew may take the same again.
    if (content() !== sent) keep('')
  }

  return {
    ...steps,
    refuses,
    submit: steps.locked(async (...given: Given) => {
      if (!refuses()) await complete(...given)
    }),
    /** Saves what there is, however much is missing. */
    submitAsItIs: steps.locked(async (...given: Given) => {
      if (!refuses([])) await complete(...given)
    }),
  }
}
