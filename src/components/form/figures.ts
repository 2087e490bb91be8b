const shapes: Partial<Record<string, RegExp>> = { decimal: /\d+\.?\d*|\.\d*/, numeric: /\d+/ }

/** The first figure in a text, however its digits are written. */
function figureIn(text: string, shape: RegExp) {
  const plain = text.normalize('NFKC').replaceAll('。', '.').replace(/[\s,]/g, '')
  return shape.exec(plain)?.[0] ?? ''
}

/**
 * Keeps a field whose keyboard has digits alone to one figure, whatever is typed or pasted. As `@input.capture` it
 * comes before the field's value is read.
 */
export function keepFigure(event: Event) {
  const field = event.target as HTMLInputElement
  const shape = shapes[field.getAttribute('inputmode') ?? '']
  // What an input method is still composing is no text yet.
  if (!shape || (event as InputEvent).isComposing) return
  const caret = field.selectionStart ?? field.value.length
  const before = figureIn(field.value.slice(0, caret), shape)
  const after = figureIn(field.value.slice(caret), shape)
  const figure = before + (before.includes('.') ? after.replace('.', '') : after)
  if (figure === field.value) return
  field.value = figure
  field.setSelectionRange(before.length, before.length)
}
