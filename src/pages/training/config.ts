import { folderAt, setting } from '@/api/config'

export const trainingConfig = {
  /** The news module that holds the courses. */
  module: setting('TRAINING_MODULE', '1603998733001662466'),
  /** Where training is shown live. */
  liveSite: folderAt(setting('LIVE_SITE', 'https://live.example.com/')),
}
