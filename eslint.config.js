/*
 * Sets the lint rules for the TypeScript and Vue sources by laying the project's own choices over
 * the recommended presets. Two narrower blocks then guard how modules may import each other: one
 * keeps `pinia` behind the store's wrapper, the other applies the layering rule.
 */
import vue from 'eslint-plugin-vue'
import typescript from 'typescript-eslint'
import { layering } from './eslint.layers.js'

/**
 * Where several blocks match a file, the later one wins, so the rules turned off here have to
 * stand below the presets that turn them on.
 */
export default typescript.config(
  { ignores: ['dist', 'components.d.ts'] },
  typescript.configs.recommended,
  vue.configs['flat/recommended'],
  {
    files: ['**/*.{ts,vue}'],
    languageOptions: { parserOptions: { parser: typescript.parser } },
    rules: {
      '@typescript-eslint/no-unused-expressions': 'off',
      '@typescript-eslint/no-import-type-side-effects': 'error',
      'no-undef': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/require-default-prop': 'off',
      'vue/no-v-html': 'error',
      // The built app leaves out what options like `data` need.
      'vue/component-api-style': 'error',
      // Layout is Prettier's business.
      'vue/html-indent': 'off',
      'vue/html-self-closing': 'off',
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/multiline-html-element-content-newline': 'off',
      'vue/html-closing-bracket-newline': 'off',
      'vue/first-attribute-linebreak': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/store/define.ts'],
    rules: {
      'no-restricted-imports': ['error', { name: 'pinia', message: 'Its functions come from `@/store/define`.' }],
    },
  },
  {
    files: ['{src,backend}/**/*.{ts,vue}'],
    // `$api` gathers the path tables and requests of all areas.
    ignores: ['src/api/index.ts'],
    plugins: { house: { rules: { layering } } },
    rules: { 'house/layering': 'error' },
  },
)
