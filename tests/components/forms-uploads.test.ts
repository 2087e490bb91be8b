/*
 * Checks the two upload fields from the tap on them to the list they hand out. The device's
 * choosers are mocked: `choose` queues the files for the next tap, and the uploads go to a faked
 * back end. Results are read from the emitted events and from the shared `feedback`, which holds
 * the loading mask, the toast and the action sheet.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, reactive } from 'vue'
import { fill } from '@/components/describe'
import ImageUpload from '@/components/upload/image-upload.vue'
import { feedback } from '@/platform/feedback'
import { chooseImages, chooseVideo, previewImages } from '@/platform/media'
import ZvImgUpload from '@/zvmodules/zv-img-upload.vue'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'

vi.mock('@/platform/media', () => ({ chooseImages: vi.fn(), chooseVideo: vi.fn(), previewImages: vi.fn() }))

const backend = installBackend()
/**
 * Serves one tap only, so it has to be called before each tap that should yield files. Without
 * names the choice is empty and nothing is uploaded.
 */
const choose = (...names: string[]) =>
  vi.mocked(chooseImages).mockResolvedValueOnce(names.map((name) => new File(['x'], name)))
const uploaded = () => vi.waitFor(() => expect(feedback.loading).toBeUndefined())

beforeEach(() => vi.clearAllMocks())
// `feedback` is shared by all tests here, so a toast left standing would show up in the next one.
afterEach(() => (feedback.toast = undefined))

test('a batch joins the list in the order of choosing, behind one mask that stays to its end', async () => {
  const answer = backend.hold('sys/common/upload')
  const field = mount(ZvImgUpload, { props: { value: ['old'], limit: 3 } })
  choose('a.png', 'b.jpeg')
  await field.get('[aria-label=添加]').trigger('click')
  // Both files are sent before either has an answer, so the order of the list cannot rest on one
  // upload waiting for the other.
  await vi.waitFor(() => expect(backend.requests).toHaveLength(2))
  await settled()
  expect(feedback.loading).toBe('上传中')
  await answer()
  await uploaded()
  const [[list]] = field.emitted('change') as [[string[]]]
  // The extension tells which file an address came from; "old" has no dot and stays whole.
  expect(list.map((address) => address.split('.').at(-1))).toEqual(['old', 'png', 'jpeg'])
  // One of three places is taken, so the chooser may offer two. After the batch the list is full
  // and the add button goes.
  expect(chooseImages).toHaveBeenCalledWith(expect.objectContaining({ count: 2 }))
  expect(field.find('[aria-label=添加]').exists()).toBe(false)

  await field.findAll('img')[1].trigger('click')
  expect(previewImages).toHaveBeenCalledWith({ urls: list, current: 1 })
})

test('one refused file drops its batch; the next choice works', async () => {
  // Only one of the two uploads fails, yet the other must not enter the list by itself.
  backend.fault('sys/common/upload', { status: 413, times: 1 })
  const field = mount(ZvImgUpload, { props: { limit: 3 } })
  choose('a.png', 'a.png')
  await field.get('[aria-label=添加]').trigger('click')
  await uploaded()
  expect(feedback.toast?.title).toBe('文件大小超出服务器限制')
  expect(field.emitted()).not.toHaveProperty('done')
  choose('a.png')
  await field.get('[aria-label=添加]').trigger('click')
  // Exactly one `change` in total: the refused batch emitted none.
  await vi.waitFor(() => expect(field.emitted('change')).toHaveLength(1))
})

test('a removal reaches an owner that keeps the list, and one that only keeps what it is told', async () => {
  // The owner passes its own reactive array and listens to nothing, so the removal has to change
  // that very array.
  const kept = reactive(['a', 'b'])
  await mount(ZvImgUpload, { props: { value: kept } })
    .get('[aria-label=删除]')
    .trigger('click')
  expect(kept).toEqual(['b'])

  const record = reactive({ image: 'a,b' })
  const owner = defineComponent(
    () => () => h(ZvImgUpload, { value: record.image.split(','), onChange: (list) => (record.image = list.join()) }),
  )
  await mount(owner).get('[aria-label=删除]').trigger('click')
  await vi.waitFor(() => expect(record.image).toBe('b'))
})

test.each([['a,b'], [['a', 'b']]])(
  'pictures that a record keeps as %j show, and stay when it is edited',
  (pictures) => {
    const form = { pictures: [] as string[] }
    // The form's field starts as a list, and `fill` brings both notations to that shape. The
    // component takes the raw text as well.
    fill(form, { pictures })
    expect(form.pictures).toEqual(['a', 'b'])
    const shown = mount(ZvImgUpload, { props: { value: pictures as string[], limit: 2, disabled: true } })
    expect(shown.findAll('img')).toHaveLength(2)
  },
)

test('an avatar is replaced by one choice, wherever the field is tapped', async () => {
  const field = mount(ImageUpload, { props: { avatar: true, circle: true, uploadType: 'img' } })
  // The second round taps the picture itself. It must replace the first, so each `done` carries a
  // list of one.
  for (const target of ['[aria-label=添加]', 'img']) {
    choose('a.png')
    await field.get(target).trigger('click')
    await vi.waitFor(() => expect(field.find('.content img').exists()).toBe(true))
    await uploaded()
  }
  expect(chooseImages).toHaveBeenCalledTimes(2)
  expect(field.emitted<[string[]]>('done')!.map(([list]) => list.length)).toEqual([1, 1])
  expect(field.find('[aria-label=删除]').exists()).toBe(false)
})

// Two kinds call for an action sheet, whose answer is an index; undefined means it was dismissed,
// and then no chooser opens. One kind opens its chooser directly, and an empty list opens none.
test.each([
  ['video', undefined, 'video'],
  [['img', 'video'], 0, 'img'],
  [['img', 'video'], 1, 'video'],
  [['img', 'video'], undefined, ''],
  [[], undefined, ''],
] as const)('%j with the answer %s opens the chooser for "%s"', async (uploadType, answer, chooser) => {
  choose()
  const field = mount(ImageUpload, { props: { uploadType: uploadType as 'img' } })
  await field.get('[aria-label=添加]').trigger('click')
  // A list of two kinds has length 2, whereas the text "video" has length 5, so the check also
  // holds for the plain string.
  expect(Boolean(feedback.actionSheet)).toBe(uploadType.length === 2)
  feedback.actionSheet?.choose(answer)
  await settled()
  expect([vi.mocked(chooseImages).mock.calls.length, vi.mocked(chooseVideo).mock.calls.length]).toEqual([
    Number(chooser === 'img'),
    Number(chooser === 'video'),
  ])
})

test('videos of every phone show as videos', () => {
  // The kind is told by the extension, whatever its case and despite a query behind it.
  const value = ['/a.mp4?size=1', '/b.MOV', '/c.jpg']
  const field = mount(ImageUpload, { props: { value, limit: 3 } })
  expect(field.findAll('.content > *').map(({ element }) => element.tagName)).toEqual(['VIDEO', 'VIDEO', 'IMG'])
})
