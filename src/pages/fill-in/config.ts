import { folderAt, setting } from '@/api/config'

/** The last year that yearly figures and births can be reported for. */
export const latestYear = setting('LATEST_REPORT_YEAR', '2023')

/** How addresses of stored files begin; forms show what follows. */
export const uploadStore = folderAt(setting('UPLOAD_STORE', '/api/files/'))
