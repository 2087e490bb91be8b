/** The address of a drawn picture; the seed varies it, the caption is written into it. */
export function picture(kind: string, seed: string | number, caption = '') {
  return `/api/static/picture/${kind}/${encodeURIComponent(seed)}${caption && `/${encodeURIComponent(caption)}`}.svg`
}

export const sampleVideo = '/api/static/video/field.mp4'
