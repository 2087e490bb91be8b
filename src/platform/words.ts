type Segment = Pick<Intl.SegmentData, 'segment' | 'isWordLike'>

/** What comes next belongs to these. */
const leads = /^[农无半请]$|[(（《“]$/

/** The unit of a number, the kind of a place and a rate belong to what stands before them. */
const follows = /\d\p{Script=Han}$|.[市县镇乡率]$/u

/** The phone's own dictionary; opening it takes a slow phone a moment. */
let dictionary: Intl.Segmenter | undefined

const segmentsOf = (text: string): Iterable<Segment> =>
  'Segmenter' in Intl
    ? (dictionary ??= new Intl.Segmenter('zh', { granularity: 'word' })).segment(text)
    : [asWord(text)]

export const asWord = (segment: string): Segment => ({ segment, isWordLike: true })

/** A text's parts; the dictionary doesn't know dates, times and whatever else the pattern catches. */
export const partsOf = (text: string, unknown = /(\d+(?:[-:]\d+)+)/) =>
  text.split(unknown).flatMap((part, position) => (position % 2 ? asWord(part) : [...segmentsOf(part)]))

/**
 * A character that the dictionary leaves alone stays with its neighbours, and so do the marks around a word. "请" begins
 * what is asked.
 */
export function wordsOf(parts: Segment[]) {
  const isWord = (position: number) => parts[position]?.isWordLike
  const isAlone = (position: number) => isWord(position) && /^[^请]$/.test(parts[position].segment)
  const words: string[] = []
  parts.forEach(({ segment }, position) => {
    const leadsOn = (leads.test(segment) || isAlone(position + 1)) && !follows.test(words.at(-1) + segment)
    const goesOn = isAlone(position - 1) && !follows.test(words.at(-1)!)
    const ends = isWord(position)
      ? isAlone(position) && (goesOn || (isWord(position - 1) && !leadsOn))
      : !leads.test(segment)
    if (words.length && (ends || leads.test(words.at(-1)!))) words.push(words.pop() + segment)
    else words.push(segment)
  })
  return words
}
