import { pictureOf } from '@/api/traceConfig'

/** The points from which an enterprise can be watched. */
export const monitors = [
  { id: '1', image: pictureOf('field'), title: '禾芷监控点位1', count: '121' },
  { id: '2', image: pictureOf('greenhouse'), title: '禾芷监控点位2', count: '68' },
] as const
