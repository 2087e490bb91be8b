import type { Area } from '../../call'
import { distance } from '../../distance'
import { page } from '../../operations'
import { machineNeeds, machineServices } from './machines'

interface Around {
  longitude?: string
  dimension?: string
  startDistance?: string
  endDistance?: string
}

interface MachinePlace {
  longitude: number
  dimension: number
}

const kilometres = (row: MachinePlace, { dimension, longitude }: Around) =>
  distance({ lat: dimension, lon: longitude }, { lat: row.dimension, lon: row.longitude })

const nearby = (row: MachinePlace, input: Around) =>
  kilometres(row, input) >= Number(input.startDistance ?? 0) &&
  kilometres(row, input) <= Number(input.endDistance ?? 1e6)

export default {
  'GET nj/njNeedInfo-api/list': page(machineNeeds, { where: nearby }),
  'GET nj/njServiceInfo-api/list': page(machineServices, { where: nearby }),
} satisfies Area
