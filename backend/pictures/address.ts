/** The address of a drawn picture; the seed varies it, the caption is written into it. */
export function picture(kind: string, seed: string | number, caption = '') {
  return `/api/static/picture/${kind}/${encodeURIComponent(seed)}${caption && `/${encodeURIComponent(caption)}`}.svg`
}

export const sampleVideo = '/api/static/video/field.mp4'

/** The address of a document of one page; its lines are joined by "，". */
export const pdf = (text: string) => `/api/static/pdf/${encodeURIComponent(text)}.pdf`
