/** Turns sound of a higher rate into one of this rate; batch after batch gives the same as all at once. */
export function createResampler(from: number, to: number) {
  const width = from / to
  /** What the next sample has gathered so far. */
  let sum = 0
  let gathered = 0

  return (samples: Int16Array) => {
    const result: number[] = []
    for (const sample of samples) {
      const missing = width - gathered
      if (missing > 1) {
        sum += sample
        gathered += 1
        continue
      }
      result.push(Math.round((sum + sample * missing) / width))
      gathered = 1 - missing
      sum = sample * gathered
    }
    return result
  }
}
