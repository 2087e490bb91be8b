import { setting } from '@/api/config'

export const newsConfig = {
  /** The news module that a list without a module shows. */
  defaultModule: setting('NEWS_MODULE', '1496370779755597826'),
  trainingModule: setting('TRAINING_MODULE', '1603998733001662466'),
  /** Where training is shown live, without a trailing "/". */
  liveSite: setting('LIVE_SITE', 'https://live.example.com'),
}
