import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import IconsResolver from 'unplugin-icons/resolver'
import Icons from 'unplugin-icons/vite'
import Components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import { developmentBackend } from './backend/vite.ts'
import { sharedChunks } from './vite/chunks.ts'
import './vite/declareTags.js'
import { iconFontAsFile, kitComponent, kitModules } from './vite/kit.ts'
import { licencesOfAll } from './vite/licences.ts'
import { screens } from './vite/screens.ts'
import { settingsCheck } from './vite/settings.ts'
import { olderBreaks, responsiveUnits } from './vite/styles.ts'

/** Beside the page, since many servers keep folders with a leading dot to themselves. */
const licences = 'licenses.md'

const port = Number(process.env.PORT ?? 5173)

export default defineConfig({
  base: './',
  // A deployer's files reach neither the tests nor the app that they build.
  envDir: process.env.VITEST ? false : undefined,
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  plugins: [
    // Every start would carry it, and no screen or library here needs it.
    vue({ features: { optionsAPI: false } }),
    Icons(),
    Components({
      dirs: ['src/components', 'src/zvmodules', 'src/platform'],
      resolvers: [kitComponent, IconsResolver({ enabledCollections: ['tabler'] })],
      dts: false,
    }),
    screens(),
    sharedChunks(fileURLToPath(new URL('src/pages/index/index.vue', import.meta.url))),
    iconFontAsFile(),
    licencesOfAll(licences),
    settingsCheck(),
    developmentBackend(),
  ],
  // Found at the start; one found later would reload the page under the user's hands.
  optimizeDeps: { entries: ['index.html', 'src/**/*.{ts,vue}'], include: [...kitModules(), 'modern-screenshot'] },
  css: { postcss: { plugins: [responsiveUnits, olderBreaks] } },
  server: { port, strictPort: true },
  // A server in front of it asks at this address, wherever "localhost" is, and under its own name.
  preview: { host: '127.0.0.1', port, strictPort: true, allowedHosts: true },
  build: {
    target: ['chrome88', 'safari14.1'],
    chunkSizeWarningLimit: 700,
    manifest: true,
    license: { fileName: licences },
    modulePreload: { polyfill: false },
    // Pictures in the libraries' styles hardly ever show.
    assetsInlineLimit: (file) => (file.includes('/node_modules/') ? false : undefined),
  },
  test: {
    restoreMocks: true,
    // A busy machine may take longer than the usual second.
    expect: { poll: { timeout: 10000 } },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'jsdom',
          include: ['tests/**/*.test.ts'],
          exclude: ['tests/browser/**'],
          setupFiles: ['tests/support/setup.ts'],
          testTimeout: 60000,
          // The control kit's components bring their styles along.
          server: { deps: { inline: ['vant'] } },
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          // Phones need the whole machine; each keeps two cores busy.
          sequence: { groupOrder: 1 },
          maxWorkers: '50%',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: ['tests/browser/support/build.ts'],
          testTimeout: 60000,
        },
      },
    ],
  },
})
