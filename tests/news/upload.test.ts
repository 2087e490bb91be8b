/*
 * Mounts the upload field alone, with a mocked file picker and a simulated backend. What it
 * reports through update:value is compared with the local blob addresses it still holds, which the
 * replaced URL functions record in a set.
 */
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { chooseFiles } from '@/platform/media'
import ZvUpload from '@/zvmodules/zv-upload.vue'
import { installBackend } from '../support/backend'

// Vitest moves this above the imports, so the component receives the mocked picker too.
vi.mock('@/platform/media', () => ({ chooseFiles: vi.fn(), previewImages: vi.fn() }))
const backend = installBackend()

/** The local addresses by which files are held. */
const held = new Set<string>()
URL.createObjectURL = (file) => {
  const address = `blob:${(file as File).name}`
  held.add(address)
  return address
}
// void discards the boolean of delete, since revokeObjectURL returns nothing.
URL.revokeObjectURL = (address) => void held.delete(address)

test('files are stored one after another; a failed one keeps its place, what is too much is left out, none is held on', async () => {
  const field = mount(ZvUpload, { props: { maxFile: 3 } })
  // The latest list reported, or undefined as long as nothing has been.
  const stored = () => field.emitted('update:value')?.at(-1)?.[0] as { success_path: string }[] | undefined
  // Strikes the first upload, a.png. Four files are chosen for three places, so d.png is left out.
  backend.fault('upload', { message: '文件损坏', times: 1 })
  const names = ['a.png', 'b.pdf', 'c.zip', 'd.png']
  vi.mocked(chooseFiles).mockResolvedValue(
    names.map((name) => new File(['x'], name, { type: name.endsWith('png') ? 'image/png' : '' })),
  )
  await field.get('[aria-label=添加]').trigger('click')
  await vi.waitFor(() => expect(stored()).toHaveLength(3))
  // Only the extension is kept of each path. The failed file has an empty path but still takes the
  // first place, so the order matches the choice.
  expect(stored()!.map(({ success_path }) => success_path.replace(/.*\./, ''))).toEqual(['', 'pdf', 'zip'])
  expect(field.find('[aria-label=添加]').exists()).toBe(false)

  // The first delete button belongs to the failed a.png. Its place becomes free, the add button
  // returns, and its local address is released.
  await field.get('[aria-label=删除]').trigger('click')
  expect(stored()).toHaveLength(2)
  expect(field.find('[aria-label=添加]').exists()).toBe(true)
  expect([...held]).toEqual(['blob:b.pdf', 'blob:c.zip'])
  field.unmount()
  expect(held.size).toBe(0)
})

test('files that a form has kept stand there again, and can be taken away', async () => {
  // The entry with an empty path stands for a file that was never stored.
  const value = ['/api/files/a.png', '', '/api/files/b.pdf'].map((success_path) => ({ success_path }))
  const field = mount(ZvUpload, { props: { value } })
  expect(field.findAll('img').map((picture) => picture.attributes('src'))).toEqual(['/api/files/a.png'])
  await field.get('[aria-label=删除]').trigger('click')
  // Reported exactly once, and without the empty entry: taking away a.png leaves b.pdf alone.
  expect(field.emitted('update:value')).toEqual([[[{ success_path: '/api/files/b.pdf' }]]])
})
