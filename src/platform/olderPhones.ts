/** Gives phones of 2021 what the app and its libraries take for granted. */
function provide(owner: object, members: Record<string, unknown>) {
  for (const [name, value] of Object.entries(members)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true })
  }
}

type Test = (item: unknown, index: number, list: unknown[]) => unknown

function at<T>(this: ArrayLike<T>, index: number) {
  return this[index < 0 ? this.length + index : index]
}

provide(String.prototype, { at })
provide(Array.prototype, {
  at,
  findLastIndex(this: unknown[], test: Test) {
    let index = this.length - 1
    while (index >= 0 && !test(this[index], index, this)) index--
    return index
  },
  findLast(this: unknown[], test: Test) {
    return this[this.findLastIndex(test)]
  },
})
provide(Object, {
  hasOwn: (record: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(record, key),
})
provide(URL, {
  canParse(address: string, base?: string) {
    try {
      return Boolean(new URL(address, base))
    } catch {
      return false
    }
  },
})
provide(window, {
  async createImageBitmap(picture: Blob) {
    const image = new Image()
    image.src = URL.createObjectURL(picture)
    await image.decode()
    URL.revokeObjectURL(image.src)
    return image
  },
})
provide(AbortSignal, {
  timeout(time: number) {
    const controller = new AbortController()
    setTimeout(() => controller.abort(), time)
    return controller.signal
  },
})

// What is as high as the window would reach below the browser's bars.
if (!window.CSS?.supports?.('height: 1dvh')) {
  const measure = () => document.documentElement.style.setProperty('--dvh', `${innerHeight / 100}px`)
  measure()
  addEventListener('resize', measure)
}

// A browser that may keep nothing throws as soon as its storage is mentioned; libraries only expect that there is none.
try {
  void localStorage
} catch {
  Reflect.defineProperty(window, 'localStorage', { value: null })
}
