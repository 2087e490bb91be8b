/** The address in what an enterprise gave as its shop, which may be a shared text around it or lack its "https://". */
export function shopAddress(buyUrl: string | null | undefined) {
  const [found] = /https?:\/\/\S+|([\w-]+\.)+[a-z]{2,}\S*/i.exec(buyUrl ?? '') ?? []
  // The text often goes on without a blank.
  const address = found?.split(/[，。；、！？：“”「」【】（）《》]/)[0]
  return address?.replace(/^(?!https?:)/i, 'https://')
}
