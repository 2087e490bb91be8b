const TAIL = 20
const LONGEST = 17
const SHORTEST = 3

/** Joins what was understood of successive stretches of speech, each of which repeats the end of the one before. */
export function joinTexts(texts: string[]) {
  return texts.reduce((before, text) => {
    const tail = before.slice(-TAIL)
    const [length, end, start] = overlap(tail, text)
    return length ? before.slice(0, before.length - tail.length + end) + text.slice(start) : before + text
  })
}

/** The longest run that both have, the last one of the tail among equals: its length and its places. */
function overlap(tail: string, text: string) {
  let best: [length: number, end: number, start: number] = [0, 0, 0]
  for (let start = 0; start <= Math.min(LONGEST, text.length - SHORTEST); start++) {
    for (let end = 0; end <= tail.length - SHORTEST; end++) {
      const length = commonLength(tail.slice(end), text.slice(start))
      if (length >= SHORTEST && (length > best[0] || (length === best[0] && end > best[1]))) best = [length, end, start]
    }
  }
  return best
}

function commonLength(one: string, other: string) {
  let length = 0
  while (length < LONGEST && one[length] && one[length] === other[length]) length++
  return length
}
