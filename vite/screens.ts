import type { Plugin, Rolldown } from 'vite'
import { pagesConfig } from '../src/pagesConfig.ts'
import { buildRoutes, type RouteEntry, shownRoute } from '../src/platform/routes.ts'

const PREFIX = 'virtual:screens'

/** Screens are grouped by their first two directories, so that the start loads no table of all of them. */
function groupOf(pagePath: string) {
  return pagePath.replace(/^\//, '').split('/').slice(0, 2).join('/')
}

const groups = new Map<string, RouteEntry[]>()
for (const route of buildRoutes(pagesConfig)) {
  const group = groupOf(route.meta.pagePath)
  groups.set(group, [...(groups.get(group) ?? []), route])
}

const screenFile = ({ meta }: RouteEntry) =>
  `/src/${meta.windowTop === undefined ? 'platform/location' : ''}${meta.pagePath}.vue`

function groupModule(routes: RouteEntry[]) {
  const screens = routes.map(
    (route) =>
      `${JSON.stringify(route.meta.pagePath.replace(/^\//, ''))}: { route: ${JSON.stringify(shownRoute(route))}, load: () => import(${JSON.stringify(screenFile(route))}) }`,
  )
  return `export default { __proto__: null, ${screens.join(',\n')} }`
}

/** The first group holds the way in, so it comes with the start. */
function indexModule() {
  const [first, ...others] = groups.keys()
  const loaders = others.map((group) => `${JSON.stringify(group)}: () => import('${PREFIX}/${group}')`)
  return `import * as first from '${PREFIX}/${first}'
    export default { __proto__: null, ${JSON.stringify(first)}: async () => first, ${loaders.join(',\n')} }`
}

/** What index.html asks for early: the table of each area, and every tab page. */
function earlyFiles(bundle: Rolldown.OutputBundle) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')

  function withImports({ fileName, imports, viteMetadata }: Rolldown.OutputChunk): string[] {
    const needed = chunks.filter((chunk) => imports.includes(chunk.fileName) && !chunk.isEntry)
    return [fileName, ...viteMetadata!.importedCss, ...needed.flatMap(withImports)]
  }

  const tabs = pagesConfig.tabBar.list.map(({ pagePath }) => pagePath)
  return chunks.flatMap((chunk) => {
    const [, area, screen = ''] = /virtual:screens\/(.+)|\/src\/(.+)\.vue$/.exec(chunk.facadeModuleId ?? '') ?? []
    return area || tabs.includes(screen) ? [[area ?? screen, [...new Set(withImports(chunk))]]] : []
  })
}

/** Serves "virtual:screens": group of screens → module with their routes and the loaders of their code. */
export function screens(): Plugin {
  return {
    name: 'screens',
    resolveId: (id) => (id.startsWith(PREFIX) ? '\0' + id : undefined),
    load(id) {
      if (!id.startsWith('\0' + PREFIX)) return
      const routes = groups.get(id.slice(PREFIX.length + 2))
      return routes ? groupModule(routes) : indexModule()
    },
    transformIndexHtml: {
      order: 'post',
      handler: (html, { bundle }) =>
        bundle && html.replace('new Map([])', `new Map(${JSON.stringify(earlyFiles(bundle))})`),
    },
  }
}
