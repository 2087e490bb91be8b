import type { ListedSubject } from './api'

/** The first picture that an enterprise has of itself. */
export const subjectPicture = ({ headPortrait, enterprisePhoto, photo }: Partial<ListedSubject>) =>
  (headPortrait || enterprisePhoto || photo || '').split(',')[0]!
