/** Joins a base address and a path with exactly one "/"; without a base the path stays as it is. */
export function joinUrl(base: string, path = '') {
  return base ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : path
}
