/** The look of a screen's frame; what a screen leaves out comes from the global style. */
export interface PageStyle {
  navigationBarTitleText?: string
  navigationStyle?: 'default' | 'custom'
  enablePullDownRefresh?: false
  /** Only on the one full-height view that needs no title bar. */
  nativeApp?: { titleNView: false; bounce: 'none' }
}

export interface PageEntry {
  path: string
  style?: PageStyle
  meta?: { role: string }
}

export interface TabItem {
  pagePath: string
  text: string
  iconPath: string
  selectedIconPath: string
}

export interface PagesConfig {
  pages: PageEntry[]
  easycom: { autoscan: boolean; custom: Record<string, string> }
  globalStyle: PageStyle & {
    navigationBarTextStyle: string
    navigationBarBackgroundColor: string
    backgroundColor: string
  }
  tabBar: { color: string; selectedColor: string; borderStyle: string; backgroundColor: string; list: TabItem[] }
  condition: { current: number; list: { name: string; path: string; query: string }[] }
  subPackages: { root: string; pages: PageEntry[] }[]
}

interface RouteFlags {
  isQuit?: true
  isEntry?: true
  isTabBar?: true
  tabBarIndex?: number
}

export interface RouteEntry {
  path: string
  alias?: string
  frame: RouteFlags & Partial<PagesConfig['globalStyle']> & { titleNView?: false }
  meta: RouteFlags & {
    id?: number
    name: string
    pagePath: string
    isNativeView?: boolean
    maxWidth?: number
    windowTop?: number
  }
}

/** What the running app reads of a route. */
export interface ShownRoute {
  frame: Pick<RouteEntry['frame'], 'navigationBarTitleText' | 'navigationStyle' | 'titleNView' | 'isTabBar'>
  meta: Pick<RouteEntry['meta'], 'pagePath' | 'isTabBar'>
}

/** Leaves out the rest, which would make the tables of screens a third longer. */
export const shownRoute = ({ frame, meta: { pagePath, isTabBar } }: RouteEntry): ShownRoute => {
  const { navigationBarTitleText, navigationStyle, titleNView } = frame
  return { frame: { navigationBarTitleText, navigationStyle, titleNView, isTabBar }, meta: { pagePath, isTabBar } }
}

/** The two screens that the platform brings along: choosing and viewing a place. */
const frameworkRoutes: RouteEntry[] = ['choose-location', 'open-location'].map((name) => ({
  path: `/${name}`,
  frame: { navigationStyle: 'custom' },
  meta: { name, pagePath: `/${name}` },
}))

/** Full page paths without a leading "/", in table order. */
export function allPages(config: PagesConfig): PageEntry[] {
  const modules = config.subPackages.flatMap(({ root, pages }) =>
    pages.map((page) => ({ ...page, path: `${root}/${page.path.replace(/^\//, '')}` })),
  )
  return [...config.pages, ...modules]
}

export function buildRoutes(config: PagesConfig): RouteEntry[] {
  let flagged = 0
  const appRoutes = allPages(config).map(({ path: pagePath, style = {} }, position): RouteEntry => {
    const tab = config.tabBar.list.findIndex((item) => item.pagePath === pagePath)
    const isEntry = position === 0
    const flags: RouteFlags = {
      ...((isEntry || tab >= 0) && { isQuit: true }),
      ...(isEntry && { isEntry }),
      ...(tab >= 0 && { isTabBar: true, tabBarIndex: tab }),
    }
    const { nativeApp, ...ownStyle } = style
    const frameless = ownStyle.navigationStyle === 'custom' || nativeApp?.titleNView === false
    return {
      path: isEntry ? '/' : `/${pagePath}`,
      ...(isEntry && { alias: `/${pagePath}` }),
      frame: { ...flags, ...config.globalStyle, ...ownStyle, ...(nativeApp && { titleNView: false }) },
      meta: {
        ...(flags.isQuit && { id: ++flagged }),
        name: pagePath.replaceAll('/', '-'),
        isNativeView: Boolean(nativeApp),
        maxWidth: 0,
        pagePath,
        ...flags,
        windowTop: frameless ? 0 : 44,
      },
    }
  })
  return [...appRoutes, ...frameworkRoutes]
}
