/*
 * Exercises the release mixin through a small screen around one `CusForm`, with the backend and
 * the console replaced. `open` hands out the mixin's own return value, so a test sets `debug` and
 * calls `submit` directly. It then reads three traces: the words on the console, the requests at
 * the backend and the calls of `submitAfter`.
 */
import { mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { type Component, defineComponent, h, ref } from 'vue'
import CusForm, { type CusFormField } from '@/components/form/cus-form.vue'
import { releaseMixin } from '@/mixins/releaseMixin'
import { createChannel } from '@/platform/channel'
import { pageKey } from '@/platform/pages'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
let written: unknown[][]
// Error, warn and info push into one array, so its order is the order of the calls across the
// three levels.
beforeEach(() => {
  written = []
  for (const level of ['error', 'warn', 'info'] as const) {
    vi.spyOn(console, level).mockImplementation((...words) => void written.push(words))
  }
})

/**
 * A complete required field, one without `prop`, which the console names, and a hole in the list.
 */
const list = [{ label: '姓名', prop: 'name', required: true }, { label: '备注' }, undefined] as CusFormField[]

/** A screen over one form, whose mixin the test drives. */
function open({ hasForm = true, releaseUrl = 'nowhere' }) {
  const submitAfter = vi.fn()
  let release!: ReturnType<typeof releaseMixin>
  const screen = defineComponent(() => {
    const formRef = ref(null)
    release = releaseMixin({ formRef, releaseUrl: () => releaseUrl, submitAfter })
    return () => hasForm && h(CusForm as Component, { ref: formRef, list })
  })
  const hooks = { hide: new Set() }
  const page = { title: '', opener: createChannel()[0], query: {}, hooks, rooms: [], waysOut: [] }
  const content = mount(screen, { global: { plugins: [createPinia()], provide: { [pageKey as symbol]: page } } })
  return { release, submitAfter, content }
}

test('a form is tried without sending it, and says on the console what its screen has left out', async () => {
  const { release, submitAfter, content } = open({})
  release.debug.value = true
  await release.submit()
  await told('姓名不能为空')
  expect(written).toEqual([['备注没有prop参数'], ['......'], ['错误表单数据', {}]])

  await content.get('input').setValue('林秀')
  await release.submit()
  expect(written.at(-1)).toEqual(['param', { name: '林秀' }])
  expect(release.param.value).toEqual({ name: '林秀' })
  expect(backend.requests).toEqual([])

  // With `debug` off the same filled form does go out; a null result still counts as success, so
  // `submitAfter` has to run.
  backend.fault('nowhere', { result: null })
  release.debug.value = false
  await release.submit()
  expect(submitAfter).toHaveBeenCalledOnce()
})

test.each([
  [{ hasForm: false }, '缺少form表单实例'],
  [{ releaseUrl: '' }, '请填写提交地址'],
])('a screen with %j sends nothing and says "%s"', async (given, fault) => {
  await open(given).release.submit()
  expect(written).toEqual([[fault]])
  expect(backend.requests).toEqual([])
})
