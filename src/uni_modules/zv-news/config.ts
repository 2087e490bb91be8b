import { setting } from '@/api/config'

export const newsConfig = {
  /** The news module that a list without a module shows. */
  defaultModule: setting('NEWS_MODULE', '1496370779755597826'),
}
