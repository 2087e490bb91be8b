const blank = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>'

/** Leaves the place of a picture that did not come empty, in place of the browser's mark. */
export function clearPicture({ target }: Event) {
  ;(target as HTMLImageElement).src = blank
}
