import { Extension, Mark, Node } from '@tiptap/vue-3'
import DOMPurify from 'dompurify'

/** What the editor can't write stays in an edited article as it is: tables and films as a whole, colours, alignment. */
const KeptBlock = Node.create({
  name: 'keptBlock',
  group: 'block',
  atom: true,
  parseHTML: () => [
    { tag: 'table' },
    { tag: 'video' },
    // Pictures are blocks of their own: the paragraph around one would stay behind empty.
    { tag: 'p', priority: 60, skip: true, getAttrs: (paragraph) => (paragraph.querySelector('img') ? null : false) },
  ],
  addAttributes: () => ({ html: { default: '', parseHTML: (element) => element.outerHTML } }),
  renderHTML({ node }) {
    const clean = DOMPurify.sanitize(String(node.attrs.html), { RETURN_DOM_FRAGMENT: true })
    return clean?.firstElementChild ?? document.createElement('p')
  },
})

const KeptStyle = Mark.create({
  name: 'keptStyle',
  parseHTML: () => [{ tag: 'span[style]' }],
  addAttributes: () => ({ style: { default: null } }),
  renderHTML: ({ HTMLAttributes }) => ['span', HTMLAttributes, 0],
})

const KeptLayout = Extension.create({
  name: 'keptLayout',
  addGlobalAttributes: () => [
    {
      types: ['paragraph', 'heading', 'blockquote', 'bulletList', 'orderedList', 'listItem'],
      attributes: { style: { default: null } },
    },
  ],
})

export const keptMarkup = [KeptBlock, KeptStyle, KeptLayout]
