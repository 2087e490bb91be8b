/** What a field with a choice is called aloud; without a title its placeholder says what it is about. */
export const fieldName = (title: string | undefined, placeholder: string, text = '') =>
  title ? `${title} ${text || placeholder}` : `${placeholder} ${text}`
