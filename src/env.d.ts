declare module 'virtual:screens' {
  import type { Screen } from '@/platform/pages'
  const groups: Record<string, () => Promise<{ default: Record<string, Screen> }>>
  export default groups
}
