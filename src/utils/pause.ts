/** Settles after so many milliseconds. */
export const pause = (time: number) => new Promise<undefined>((resolve) => setTimeout(resolve, time))
