/** How maps show land: from above, near enough to tell one plot from the next. */
export const mapLoader = { satellite: true, zoom: 17 }
