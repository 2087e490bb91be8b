import type { Plugin, Rolldown } from 'vite'

/** What one more request costs on a slow phone: so much source could have come instead. */
const REQUEST = 20_000
/** So many scripts may come with a screen's own. */
const MOST_SHARED = 5

/** What some screens have in common. */
interface Shared {
  modules: string[]
  size: number
  screens: Set<string>
  /** Only what is of one kind travels together. */
  kind: string
}

/** Modules that the very same screens need. */
interface Part extends Shared {
  /** Modules of other parts. */
  needs: Set<string>
}

interface Chunk extends Shared {
  /** The files that always come along. */
  below: Set<Chunk>
}

const sum = <T>(items: Iterable<T>, value: (item: T) => number) =>
  [...items].reduce((all, item) => all + value(item), 0)

/**
 * Packs parts into files, the most wanted ones first: each joins the file where that costs its screens least, or
 * starts another one.
 */
function pack(parts: Part[], requestCost: (screen: string) => number): Chunk[] {
  const chunks: Chunk[] = []
  const chunkOf = new Map<string, Chunk>()

  for (const { modules, size, screens, kind, needs } of parts) {
    const below = new Set([...needs].flatMap((id) => [chunkOf.get(id)!, ...chunkOf.get(id)!.below]))

    function gain(chunk: Chunk) {
      const others = [...chunk.screens].filter((screen) => !screens.has(screen))
      const newFor = (file: Chunk, whom: Iterable<string>) =>
        sum(whom, (screen) => (file === chunk || file.screens.has(screen) ? 0 : requestCost(screen) + file.size))
      return (
        sum(screens, (screen) => (chunk.screens.has(screen) ? requestCost(screen) : -chunk.size)) -
        size * others.length -
        sum(below, (file) => newFor(file, others)) -
        sum(chunk.below, (file) => newFor(file, screens))
      )
    }

    let target: Chunk = { modules: [], size: 0, screens: new Set(), kind, below: new Set() }
    let most = 0
    for (const chunk of chunks) {
      const isCircle = [...below].some((file) => file.below.has(chunk))
      const saved = chunk.kind === kind && !isCircle ? gain(chunk) : 0
      if (saved > most) [target, most] = [chunk, saved]
    }
    if (!most) chunks.push(target)

    target.size += size
    target.modules.push(...modules)
    for (const id of modules) chunkOf.set(id, target)
    for (const screen of screens) target.screens.add(screen)
    below.delete(target)
    for (const chunk of chunks) {
      if (chunk === target || chunk.below.has(target)) for (const file of below) chunk.below.add(file)
    }
    for (const file of target.below) for (const screen of target.screens) file.screens.add(screen)
  }
  return chunks
}

/** Packs anew, with requests dearer to the screens that need too many files, until none does. */
function packForAll(parts: Part[]) {
  const costs = new Map<string, number>()
  const costOf = (screen: string) => costs.get(screen) ?? REQUEST
  const screens = new Set(parts.flatMap((part) => [...part.screens]))
  for (;;) {
    const chunks = pack(parts, costOf)
    const crowded = [...screens].filter(
      (screen) => sum(chunks, (chunk) => Number(chunk.screens.has(screen))) > MOST_SHARED && costOf(screen) < 1e9,
    )
    if (!crowded.length) return chunks
    for (const screen of crowded) costs.set(screen, costOf(screen) * 1.6)
  }
}

type Lookup = (id: string) => Rolldown.ModuleInfo

const isStyle = (id: string) => id.endsWith('.css')
const areaOf = (screen: string) => /\/src\/(?:pages|uni_modules)\/([^/]+)/.exec(screen)?.[1] ?? 'components'

/** Puts together the modules that the very same screens need, those of the most screens first. */
function partsOf(shared: Map<string, Pick<Part, 'screens' | 'kind'>>, module: Lookup) {
  const parts = new Map<string, Part>()
  const partOf = new Map<string, Part>()
  for (const [id, { screens, kind }] of shared) {
    const key = [...screens].join()
    const part = parts.get(key) ?? { modules: [], size: 0, screens, kind, needs: new Set() }
    parts.set(key, part)
    partOf.set(id, part)
    part.modules.push(id)
    part.size += module(id).code!.length
  }
  for (const [id, part] of partOf) {
    for (const next of module(id).importedIds) if ((partOf.get(next) ?? part) !== part) part.needs.add(next)
  }
  return [...parts.values()].sort((one, other) => other.screens.size - one.screens.size)
}

/** Names the file of every module that several screens share, and that of every style; each area has one for its own. */
function chunkNames(ids: string[], module: Lookup, firstScreen: string) {
  function reach(id: string, found = new Set<string>()) {
    if (found.has(id)) return found
    found.add(id)
    for (const next of module(id).importedIds) reach(next, found)
    return found
  }

  const start = new Set(ids.filter((id) => module(id).isEntry).flatMap((id) => [...reach(id)]))
  const names = new Map([...start].map((id) => [id, 'start']))

  const screensOf = new Map<string, Set<string>>()
  for (const screen of ids) {
    if (start.has(screen) || !module(screen).dynamicImporters.length) continue
    for (const id of reach(screen)) screensOf.set(id, (screensOf.get(id) ?? new Set()).add(screen))
  }
  for (const id of start) screensOf.delete(id)

  const shared = new Map<string, Pick<Part, 'screens' | 'kind'>>()
  for (const [id, screens] of screensOf) {
    const [area, ...more] = new Set([...screens].map(areaOf))
    const kind = screens.has(firstScreen) ? 'first' : more.length ? 'shared' : area
    if (isStyle(id)) names.set(id, kind === 'first' ? 'start' : `${kind}-styles`)
    else if (screens.size > 1) shared.set(id, { screens, kind })
  }

  packForAll(partsOf(shared, module)).forEach(({ kind, modules }, index) => {
    for (const id of modules) names.set(id, `${kind}-${index}`)
  })
  return names
}

/**
 * Lets a screen come in a few files, however many screens there are: what only one needs stays with it, the rest is
 * packed by what shares it. The first screen brings nothing that it doesn't need.
 */
export function sharedChunks(firstScreen: string): Plugin {
  let names: Map<string, string>
  return {
    name: 'shared-chunks',
    apply: 'build',
    config: () => ({
      build: {
        rolldownOptions: {
          // The way in is a screen like others, but comes with the start.
          checks: { ineffectiveDynamicImport: false },
          output: {
            codeSplitting: {
              includeDependenciesRecursively: false,
              groups: [{ debugName: 'shared', name: (id) => names.get(id) }],
            },
          },
        },
      },
    }),
    buildEnd() {
      names = chunkNames([...this.getModuleIds()], (id) => this.getModuleInfo(id)!, firstScreen)
    },
    // Nearly all of the start runs at once: browsers that know this first line compile it while it is still coming.
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        for (const file of Object.values(bundle)) {
          if (file.type === 'chunk' && file.isEntry) file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
        }
      },
    },
  }
}
