import { newId } from '../../store'

export interface Entry {
  id?: string
}

/** The entries of a report; new ones get their ids. */
export const numbered = <E extends Entry>(entries: E[]) =>
  entries.map((entry) => ({ ...entry, id: entry.id || newId() }))
