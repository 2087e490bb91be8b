import { textsOf } from '@/utils/object'

/** A valve as "12.8": valve 8 of group 12. */
export type Valve = `${number}.${number}`

/** "f1.2,f12.8" as "1组2", "12组8". */
export const valveNames = (valveStr?: string) =>
  textsOf(valveStr).map((valve) => valve.replace(/^f/, '').replace('.', '组'))

/** Picked valves by their groups, each group's in the order of picking. */
export function byGroup(picked: readonly Valve[]) {
  const groups: Record<string, number[]> = {}
  for (const valve of picked) {
    const [group = '', number] = valve.split('.')
    ;(groups[group] ??= []).push(Number(number))
  }
  return groups
}
