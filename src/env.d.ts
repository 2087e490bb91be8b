/**
 * Types for screen groups loaded on call, icons as raw SVG text, and hls.js's light build.
 */
declare module 'virtual:screens' {
  import type { Screen } from '@/platform/pages'
  const groups: Record<string, () => Promise<{ default: Record<string, Screen> }>>
  export default groups
}
declare module '~icons/tabler/*?raw' {
  const svg: string
  export default svg
}
declare module 'hls.js/light' {
  export { default } from 'hls.js'
}
