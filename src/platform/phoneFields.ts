/** A mobile number in another notation, written plainly; any other text, and whatever has only digits, as it is. */
const plainly = (text: string) =>
  (/\D/.test(text) && /^(?:00)?(?:86)?(1[2-9]\d{9})$/.exec(text.replace(/\D/g, ''))?.[1]) || text

/** The phone field that an event changes; a keyboard that still composes its text would write it twice. */
const phoneField = ({ target, isComposing }: Event & { isComposing?: boolean }) =>
  !isComposing && target instanceof HTMLInputElement && [target.type, target.inputMode].includes('tel')
    ? target
    : undefined

// Address books add blanks, the country code and marks that nobody sees, for which a field may have no room.
addEventListener(
  'beforeinput',
  (event) => {
    const { data } = event
    if (!data || !phoneField(event) || plainly(data) === data) return
    event.preventDefault()
    document.execCommand('insertText', false, plainly(data))
  },
  true,
)

// What the browser fills in by itself is not announced.
addEventListener(
  'input',
  (event) => {
    const field = phoneField(event)
    if (field && plainly(field.value) !== field.value) field.value = plainly(field.value)
  },
  true,
)
