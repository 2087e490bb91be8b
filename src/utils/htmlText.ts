/** What HTML says without its markup. */
export function htmlText(html?: string | null) {
  return new DOMParser().parseFromString(html ?? '', 'text/html').body.textContent
}
