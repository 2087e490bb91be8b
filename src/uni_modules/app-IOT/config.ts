import { folderAt, setting } from '@/api/config'

/** How live addresses of the first camera cloud begin, and the token that opens them. */
export const liveAddress = folderAt(setting('CAMERA_LIVE', '/api/live/'))
export const liveToken = setting('CAMERA_TOKEN', 'development')

/** Where the second camera cloud is. */
export const cameraCloud = folderAt(setting('CAMERA_CLOUD', '/api/live/'))

/** Shown for bases and cameras without a picture. */
export const noPicture = setting('NO_PICTURE')

/** What the history of recordings shows. */
export const samplePicture = setting('RECORDING_PICTURE', '/api/static/picture/greenhouse/recording.svg')
export const sampleRecording = setting('RECORDING', '/api/live/recording.m3u8')
