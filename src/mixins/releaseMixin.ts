import { type Ref, ref } from 'vue'
import { showToast } from '@/platform/feedback'
import { deepCopy } from '@/utils/object'
import { $http } from '@/utils/http'
import { formShared } from './formShared'

interface SelfCheckingForm<Form> {
  validate(): Promise<Form>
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
  submitAfter?: () => unknown
}

/** Shows a text with its icon for two seconds. */
const tell = (icon: 'success' | 'error', title: string) => showToast({ icon, title, duration: 2000 })

/** Checks a form, sends what it holds and goes back; a form that was refused keeps its values. */
export function releaseMixin<Form extends object>({
  formRef,
  releaseUrl,
  paramSerialization = deepCopy,
  releaseAfter = { title: '发布成功' },
  submitAfter,
}: Release<Form>) {
  const { saving, busy, closeAfter } = formShared()
  const param = ref<Form>()

  async function getParam() {
    try {
      return await formRef.value?.validate()
    } catch (refusal) {
      tell('error', (refusal as { message: string }).message)
    }
  }

  const submit = saving(async () => {
    const record = await getParam()
    param.value = record
    if (!record) return
    await $http.post(releaseUrl(), { ...paramSerialization(record) })
    tell('success', releaseAfter.title)
    void closeAfter(500)
    formRef.value?.initForm()
    await submitAfter?.()
  })

  return { submit, busy, getParam, param }
}
