/*
 * Checks each import against an order of folders, so that lower layers don't depend on higher
 * ones. `check` turns the importing file and its target into folder names, and `faultOf` compares
 * their places in `layers` and gives a message where they clash.
 */
import { dirname, relative, resolve, sep } from 'node:path'

/** From the ground up. What stands in none of them, as the start-up does, stands above all. */
const layers = [
  ['platform', 'static'],
  ['api', 'pagesConfig'],
  ['utils'],
  ['store'],
  ['components', 'mixins', 'zvmodules'],
  ['pages', 'uni_modules'],
]
const screens = layers.length - 1

const root = import.meta.dirname
const foldersOf = (path) => relative(root, path).split(sep)

function faultOf([home, folder, area], [otherHome, otherFolder, otherArea], isType) {
  if (otherHome !== 'src') return
  if (home === 'backend') return isType ? undefined : 'The back end takes only types from the app.'
  const [layer, other] = [folder, otherFolder].map((name) => layers.findIndex((names) => names.includes(name)))
  if (home !== 'src' || layer < 0) return
  if (other < 0 || other > layer) return `"${folder}" stands below "${otherFolder}".`
  // "src/pages/marketPrice" may not import from "src/pages/pestControl", though both stand in the
  // top layer.
  if (other === screens && (folder !== otherFolder || area !== otherArea))
    return `What both "${area}" and "${otherArea}" need belongs to a shared folder.`
}

/** Imports point one way, and none leads from one area into another. */
export const layering = {
  create(context) {
    function check(node) {
      const path = node.source?.value
      // Packages, computed imports and exports without a source have no such path and pass.
      if (typeof path !== 'string' || !/^(@|\.\.?)\//.test(path)) return
      const target = path.startsWith('@')
        ? resolve(root, 'src', path.slice(2))
        : resolve(dirname(context.filename), path)
      // This matters only to the back end; inside "src" a type import counts like any other.
      const isType = (node.importKind ?? node.exportKind) === 'type'
      const message = faultOf(foldersOf(context.filename), foldersOf(target), isType)
      if (message) context.report({ node, message })
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    }
  },
}
