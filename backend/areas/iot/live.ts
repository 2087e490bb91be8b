import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { wlw } from '@/uni_modules/app-IOT/api'
import { type Area, Content, Refusal } from '../../call'
import { rows } from '../../data/sample'
import { find } from '../../operations'
import { newId } from '../../store'
import { devices } from './devices'

const folder = join(import.meta.dirname, '../../media')
const seconds = 8

/** Pictures of the same few seconds, one after the other; one that goes on is asked for again and again. */
function playlist(first: number, count: number, isLive: boolean) {
  const lines = [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${seconds}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-DISCONTINUITY-SEQUENCE:${first}`,
    '#EXT-X-MAP:URI="/api/live/head.mp4"',
    ...rows(count, () => `#EXTINF:${seconds},\n/api/live/part.m4s\n#EXT-X-DISCONTINUITY`),
    ...(isLive ? [] : ['#EXT-X-ENDLIST']),
  ]
  return new Content('application/vnd.apple.mpegurl', lines.join('\n'))
}

/** The tokens that open a camera's picture. */
const tokens: { token: string; cameraId: string; since: number }[] = []

/** How long a camera with a weak signal stays connected, in milliseconds. */
const shortWhile = 15_000

const file = (name: string) => async () => new Content('video/mp4', await readFile(join(folder, name)))

export const live: Area<typeof wlw> = {
  'GET wlw/ctrl/video-token': ({ id }: { id: string }, { me, rows }) => {
    const camera = find(rows(devices), id)
    if (camera.subjectId !== me.enterpriseId) throw new Refusal('没有操作权限')
    const token = newId()
    rows(tokens).push({ token, cameraId: id, since: Date.now() })
    return token
  },

  'GET live/head.mp4': file('live-head.mp4'),
  'GET live/part.m4s': file('live-part.m4s'),
  'GET live/recording.m3u8': () => playlist(0, 3, false),
  // One maker's cloud knows a camera by an address with "/" and a lasting token, the other by its number and a new one.
  'GET live/*': ({ accessToken, token }: { accessToken?: string; token?: string }, { rest, rows }) => {
    const serialNumber = rest.replace(/\.(hd\.live|m3u8)$/, '').replace('/', '_')
    const camera = rows(devices).find((device) => device.type === 'camera' && device.serialNumber === serialNumber)
    const opened = rows(tokens).find((opened) => opened.token === token && opened.cameraId === camera?.id)
    if (!camera || (accessToken !== 'development' && !opened)) throw new Refusal('无权查看', 403, 403)
    const hasBrokenOff = camera.status === '信号弱' && Date.now() - (opened?.since ?? 0) > shortWhile
    if (camera.status === '离线' || hasBrokenOff) throw new Refusal('设备不在线', 404, 404)
    return playlist(Math.floor(Date.now() / (seconds * 1000)), 4, true)
  },
}
