/** The address in what an enterprise gave as its shop, which may be a shared text around it or lack its "https://". */
export function shopAddress(buyUrl: string | null | undefined) {
  const [address] = /https?:\/\/\S+|([\w-]+\.)+[a-z]{2,}\S*/i.exec(buyUrl ?? '') ?? []
  return address?.replace(/^(?!https?:)/i, 'https://')
}
