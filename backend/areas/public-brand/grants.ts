import type { Call } from '../../call'
import { brandApplications } from './brands'

export const GRANTED = 2

/** The application by which an enterprise may use a brand. */
export const grantOf = (subjectId: string | undefined, brandId: string, { rows }: Call) =>
  rows(brandApplications).find(
    (one) => one.subjectId === subjectId && one.brandId === brandId && Number(one.status) === GRANTED,
  )
