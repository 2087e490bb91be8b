import type { Ref } from 'vue'
import { showToast } from '@/platform/feedback'
import { $http } from '@/utils/http'
import { useForm } from './useForm'

interface SelfCheckingForm<Form> {
  validate(): Promise<Form>
  getData(): Form
  initForm(): void
}

interface Release<Form> {
  /** The screen's `cus-form`. */
  formRef: Readonly<Ref<SelfCheckingForm<Form> | null>>
  /** Where the record goes. */
  releaseUrl: () => string
  /** The record as it is sent. */
  paramSerialization?: (param: Form) => object
  releaseAfter?: { title: string }
  /** The screen stays open for the next record. */
  stays?: boolean
  /** What the user gives beside the form. */
  beside?: object
}

/** Shows a text with its icon for two seconds. */
const tell = (icon: 'success' | 'error', title: string) => showToast({ icon, title, duration: 2000 })

/** What a form holds; when it refuses something, the user reads what. */
export async function getParam<Form>(form: SelfCheckingForm<Form> | null) {
  try {
    return await form?.validate()
  } catch (refusal) {
    if (refusal instanceof Error) throw refusal
    tell('error', (refusal as { message: string }).message)
  }
}

/** Checks a form, sends what it holds and goes back; a form that was refused keeps its values. */
export function releaseMixin<Form extends object>({
  formRef,
  releaseUrl,
  paramSerialization = (param) => param,
  releaseAfter = { title: '发布成功' },
  stays,
  beside,
}: Release<Form>) {
  return useForm({
    form: () => formRef.value?.getData() ?? {},
    beside,
    async save() {
      const param = await getParam(formRef.value)
      return param && $http.post(releaseUrl(), { ...paramSerialization(param) })
    },
    finish({ closeAfter }) {
      tell('success', releaseAfter.title)
      if (!stays) void closeAfter(500)
      formRef.value?.initForm()
    },
  })
}
