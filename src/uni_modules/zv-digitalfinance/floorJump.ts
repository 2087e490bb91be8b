/*
 * Opens what a banner points to, by joining the address that belongs to its `jumpModule` with its
 * `jumpTarget`.
 */
import { openPage } from '@/platform/pages'
import type { FinanceBanner } from './api'
import { guarantees, insurance, institutions, loans } from './offers'

/** What a banner leads to, by its `jumpModule`. */
const targets: Record<number, string> = {
  1: '/uni_modules/zv-news/pages/detail?id=',
  2: '/pages/common/web?url=',
  3: `${guarantees.detail}?id=`,
  4: `${loans.detail}?id=`,
  5: `${insurance.detail}?id=`,
  6: `${institutions.detail}?id=`,
}

export function floorJump({ isJump, jumpModule, jumpTarget }: FinanceBanner) {
  const target = targets[Number(jumpModule)]
  // Module "4" with target 12 opens the loan detail with `?id=12`. An unlisted module opens
  // nothing, while a missing `isJump` doesn't hold it back.
  if (target && String(isJump) !== '0') openPage(target + jumpTarget)
}
