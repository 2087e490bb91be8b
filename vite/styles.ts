import type { Plugin } from 'postcss'

/**
 * "24rpx" in a style: 750 of them span the width of the phone column. "50dvh": half the height that the
 * browser leaves to the app, also where it doesn't know the unit.
 */
export const responsiveUnits: Plugin = {
  postcssPlugin: 'responsive-units',
  Declaration(declaration) {
    if (declaration.prop === '--dvh') return
    declaration.value = declaration.value.replace(/(-?[\d.]+)(rpx|dvh)\b/g, 'calc($1 * var(--$2))')
  },
}

/** Long words and addresses also break on phones that know only the older way to ask for it. */
export const olderBreaks: Plugin = {
  postcssPlugin: 'older-breaks',
  OnceExit(root, { AtRule, Rule, Declaration }) {
    const selectors: string[] = []
    root.walkRules((rule) => {
      if (rule.some((it) => String(it) === 'overflow-wrap: anywhere')) selectors.push(rule.selector)
    })
    // First, so that a rule's own "word-break" holds.
    if (!selectors.length) return
    const { source } = root
    const nodes = ['word-break', 'overflow-wrap'].map((prop) => new Declaration({ prop, value: 'break-word', source }))
    const rule = new Rule({ selectors, nodes, source })
    root.prepend(new AtRule({ name: 'supports', params: 'not (overflow-wrap: anywhere)', nodes: [rule], source }))
  },
}
