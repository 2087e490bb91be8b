import { type AskList, askWhole } from '@/components/describe'

const ask: AskList = (url, _, quiet) => askWhole()(url, {}, quiet)

/** How a farmer's own reports are read: all at once, and blank until there are any. */
export const farmerList = (url: string) => ({ url, ask, emptyText: '' })
