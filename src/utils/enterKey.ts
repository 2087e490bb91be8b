/** Enter may only confirm a word of the input method; Safari tells that by the old key code alone. */
export const confirmsWord = ({ isComposing, keyCode }: KeyboardEvent) => isComposing || keyCode === 229

/** What Enter does in a field that takes one line. */
export function leaveField(event: KeyboardEvent) {
  if (!confirmsWord(event)) (event.target as HTMLElement).blur()
}
