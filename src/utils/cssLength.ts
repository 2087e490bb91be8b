/** "24rpx" in a length that a style takes from code; other lengths stay as they are. */
export function cssLength(length: string) {
  return length.replace(/(-?[\d.]+)rpx\b/g, 'calc($1 * var(--rpx))')
}

/** The same for each value of a style record. */
export function cssStyle(style: Record<string, string | number | undefined> = {}) {
  return Object.fromEntries(
    Object.entries(style).map(([name, value]) => [name, typeof value === 'string' ? cssLength(value) : value]),
  )
}
