/** A mobile number in another notation, written plainly; any other text, and whatever has only digits, as it is. */
const plainly = (text: string) =>
  (/\D/.test(text) && /^(?:00)?(?:86)?(1[2-9]\d{9})$/.exec(text.replace(/\D/g, ''))?.[1]) || text

const takesNumbers = (target: EventTarget | null): target is HTMLInputElement =>
  target instanceof HTMLInputElement && /tel|numeric/.test(target.type + target.inputMode)

// Address books add blanks, the country code and marks that nobody sees, for which a field may have no room.
addEventListener(
  'beforeinput',
  (event) => {
    const { target, data } = event
    if (!data || !takesNumbers(target) || plainly(data) === data) return
    event.preventDefault()
    document.execCommand('insertText', false, plainly(data))
  },
  true,
)

// What the browser fills in by itself is not announced.
addEventListener(
  'input',
  ({ target }) => {
    if (takesNumbers(target) && plainly(target.value) !== target.value) target.value = plainly(target.value)
  },
  true,
)
