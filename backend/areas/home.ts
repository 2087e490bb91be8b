import type { Area } from '../call'
import { floorPages } from '../data/floors'

interface Position {
  positionId: string
}

export const home: Area = {
  'GET module/default/floor/nl/floor-info': ({ positionId }: Position) => {
    const { title, list } = floorPages[positionId] ?? { title: '', list: [] }
    return { title, content: JSON.stringify({ list }) }
  },
}
