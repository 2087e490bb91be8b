import { vi } from 'vitest'

/** Stands in for the camera and the album: a test says what they read. */
export const scanQrCode = vi.fn<() => Promise<string>>()

export const codeScan = (take: (text: string) => unknown) => async () => take(await scanQrCode())
