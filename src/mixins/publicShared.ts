import { getLocation } from '@/platform/location'
import { ownInfo } from '@/utils/member'
import { noRepeat } from '@/utils/object'
import { phoneDesensitization } from '@/utils/phoneMasks'
import { formShared } from './formShared'

/**
 * While a page is set up: what the screens of machinery sharing have in common, who uses them, where he is, and the way
 * on after a save.
 */
export const publicShared = () => ({
  ...formShared(),
  userInfo: ownInfo(),
  phoneDesensitization,
  arrNoRepeat: noRepeat,
  getNowLocation: () => getLocation({ isRough: true }),
})
