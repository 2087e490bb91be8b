/** One record of what several files hold; a name that two of them use stops the start. */
export function join<T>(files: Record<string, Record<string, T>>): Record<string, T> {
  const places = new Map<string, string>()
  for (const [file, entries] of Object.entries(files)) {
    for (const name of Object.keys(entries)) {
      if (places.has(name)) throw new Error(`[后台] “${name}”重复：${places.get(name)} 与 ${file}`)
      places.set(name, file)
    }
  }
  return Object.assign({}, ...Object.values(files)) as Record<string, T>
}
