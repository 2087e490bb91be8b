import { feedback, type PreviewOptions, showToast } from './feedback'

export type Source = 'album' | 'camera'

interface Choice {
  /** The kinds of files to offer, as ".pdf,image/*". */
  accept?: string
  count?: number
  sourceType?: readonly Source[]
}

/** Choosers only propose the kinds; a picture without a name of its own may come without its type. */
function isOfKind({ name, type }: File, accept: string) {
  return accept.split(',').some((kind) => {
    if (kind.endsWith('/*')) return !type || type.startsWith(kind.slice(0, -1))
    return name.toLowerCase().endsWith(kind) || type.endsWith(kind.replace('.', '/'))
  })
}

/** Lets the user choose files; gives none when he cancels. */
export async function chooseFiles({ accept = '', count = 1, sourceType }: Choice = {}): Promise<File[]> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept, multiple: count > 1, hidden: true })
  if (sourceType?.every((source) => source === 'camera')) input.capture = 'environment'
  document.body.append(input)
  await new Promise((answered) => {
    input.onchange = input.oncancel = answered
    input.click()
  })
  input.remove()
  const given = [...(input.files ?? [])]
  const files = given.filter((file) => isOfKind(file, accept))
  if (files.length < given.length) showToast({ title: '不支持该文件类型' })
  else if (files.length > count) showToast({ title: `最多选择${count}个` })
  return files.slice(0, count)
}

export async function chooseFile(choice?: Pick<Choice, 'accept'>): Promise<File | undefined> {
  const [chosen] = await chooseFiles(choice)
  return chosen
}

export function chooseImages(choice: Omit<Choice, 'accept'> = {}) {
  return chooseFiles({ count: 9, ...choice, accept: 'image/*' })
}

export async function chooseVideo(choice?: Pick<Choice, 'sourceType'>): Promise<File | undefined> {
  const [chosen] = await chooseFiles({ ...choice, accept: 'video/*' })
  return chosen
}

/** Shows pictures over the whole screen. */
export function previewImages(options: PreviewOptions) {
  feedback.preview = options
}
