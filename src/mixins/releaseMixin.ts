import { ref, type Ref, shallowRef } from 'vue'
import { showToast } from '@/platform/feedback'
import { Refusal } from '@/platform/refusal'
import { $http } from '@/utils/http'
import type { keepTyped } from './keepTyped'
import { useForm } from './useForm'

interface SelfCheckingForm<Form> {
  validate(): Promise<Form>
  getData(): Form
  initForm(): void
  /** Has what was filled in wait until it is taken. */
  send(save: () => Promise<{ success: boolean }>): Promise<boolean>
}

interface Release<Form> {
  /** The screen's `cus-form`. */
  formRef: Readonly<Ref<SelfCheckingForm<Form> | null>>
  /** Where the record goes. */
  releaseUrl: () => string
  /** The record as it is sent. */
  paramSerialization?: (param: Form) => object
  releaseAfter?: { title: string }
  /** Follows a record that was taken. */
  submitAfter?: () => unknown
  /** The screen stays open for the next record. */
  stays?: boolean
  /** What waits beside the form, as long as the form does. */
  beside?: ReturnType<typeof keepTyped>
}

/** Shows a text with its icon for two seconds. */
const tell = (icon: 'success' | 'error', title: string) => showToast({ icon, title, duration: 2000 })

/** What a form holds; when it refuses something, the user reads what. */
export async function getParam<Form>(form: SelfCheckingForm<Form> | null, refused?: (record: Form) => void) {
  if (!form) return void console.error('缺少form表单实例')
  try {
    return await form.validate()
  } catch (refusal) {
    if (!(refusal instanceof Refusal)) throw refusal
    refused?.(refusal.data as Form)
    tell('error', refusal.message)
  }
}

/** While a page is set up: checks its form, sends it and goes back; one that was refused keeps its values. */
export function releaseMixin<Form extends object>({
  formRef,
  releaseUrl,
  paramSerialization = (param) => param,
  releaseAfter = { title: '发布成功' },
  submitAfter,
  stays,
  beside,
}: Release<Form>) {
  /** The record that was checked last. */
  const param = shallowRef<Form>()
  const setParam = (record?: Form) => (param.value = record)
  /** On: a checked record is written on the console and goes nowhere. */
  const debug = ref(false)

  const work = useForm({
    form: () => formRef.value?.getData() ?? {},
    unkept: 'all',
    async save() {
      if (formRef.value && !releaseUrl()) return void console.error('请填写提交地址')
      const record = setParam(await getParam(formRef.value, (data) => console.warn('错误表单数据', data)))
      if (!record) return
      const body = { ...paramSerialization(record) }
      if (debug.value) return void console.info('param', record)
      const send = async () => ({ success: await formRef.value!.send(() => $http.post(releaseUrl(), body)) })
      return beside ? { success: await beside.send(send) } : send()
    },
    finish({ closeAfter }) {
      tell('success', releaseAfter.title)
      if (!stays) void closeAfter(500)
      formRef.value?.initForm()
      submitAfter?.()
    },
  })
  return { ...work, param, setParam, debug }
}
