/*
 * Checks which way a file is opened by the ending of its address, whatever the case of the
 * letters: picture preview, video page or new window.
 */
import { expect, test, vi } from 'vitest'
import { previewImages } from '@/platform/media'
import { openPage } from '@/platform/pages'
import { accessoryCheckOnline } from '@/utils/openFile'

vi.mock('@/platform/media', { spy: true })
// Only openPage is replaced; the rest of the module stays real.
vi.mock(import('@/platform/pages'), async (original) => ({ ...(await original()), openPage: vi.fn() }))

test('a file opens the way that suits its kind, and only from the web', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)

  accessoryCheckOnline('https://files.example/报告.v2.JPG')
  expect(previewImages).toHaveBeenCalledWith({ urls: ['https://files.example/报告.v2.JPG'] })

  accessoryCheckOnline('https://files.example/a%20b.MP4')
  expect(openPage).toHaveBeenCalledWith(expect.any(String), { query: { video: 'https://files.example/a%20b.MP4' } })

  accessoryCheckOnline('https://files.example/资质.pdf')
  expect(open).toHaveBeenCalledExactlyOnceWith('https://files.example/资质.pdf', '_blank', 'noopener')

  // Two of these end like a pdf or a picture, so the ending alone would let them through. The
  // unchanged call counts show that the scheme matters too.
  for (const address of [undefined, '', 'javascript:alert(1)//.pdf', 'data:image/svg+xml,.svg'])
    accessoryCheckOnline(address)
  expect(open).toHaveBeenCalledOnce()
  expect(previewImages).toHaveBeenCalledOnce()
})
