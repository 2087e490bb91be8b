/**
 * Gives the milliseconds since this call. Somebody may set the phone's clock meanwhile, and the page's own rests with the
 * phone: the one that has gone further counts.
 */
export function stopwatch() {
  const [date, time] = [Date.now(), performance.now()]
  return () => Math.max(Date.now() - date, performance.now() - time)
}
