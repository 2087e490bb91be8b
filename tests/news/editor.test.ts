/*
 * Loads markup into a Tiptap editor with the extensions of the news editor and compares what
 * getHTML gives back.
 */
import Image from '@tiptap/extension-image'
import StarterKit from '@tiptap/starter-kit'
import { Editor } from '@tiptap/vue-3'
import { expect, test } from 'vitest'
import { keptMarkup } from '@/uni_modules/zv-news/keptMarkup'

test.each([
  ['alignment', '<p style="text-align: center;">居中</p>'],
  ['colours', '<p>达到<span style="color: green;">3.2万亩</span></p>'],
  ['quotations', '<blockquote style="color: red;"><p>早防早治</p></blockquote>'],
  ['tables', '<table border="1"><tbody><tr><td colspan="2">8600</td></tr></tbody></table>'],
  ['pictures', '<p>前</p><img src="/a.png"><p>后</p>', '<p>前<img src="/a.png">后</p>'],
  ['pictures alone', '<img src="/a.png">', '<p><img src="/a.png"></p>'],
])('editing an article keeps its %s', (_, kept, content = kept) => {
  // Without a third entry the markup must come back unchanged. Pictures have one, since an image
  // inside a paragraph splits it in two. An empty paragraph at the end is ignored.
  const editor = new Editor({ extensions: [StarterKit, ...keptMarkup, Image], content })
  expect(editor.getHTML().replace(/<p><\/p>$/, '')).toBe(kept)
})
