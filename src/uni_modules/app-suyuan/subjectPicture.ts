import { textsOf } from '@/utils/object'
import type { ListedSubject } from './api'

/** The first picture that an enterprise has of itself. */
export const subjectPicture = ({ headPortrait, enterprisePhoto, photo }: Partial<ListedSubject>) =>
  textsOf(headPortrait || enterprisePhoto || photo)[0] ?? ''
