import { $isHw } from '@/api/config'
import type { LifeService } from '@/api/modules/farmerServices'
import { isMatch } from '@/utils/zvregular'

/** This region's edition offers nobody who opens locks. */
export const isLeftOut = ({ introduction }: LifeService) => $isHw && isMatch(introduction, '开锁')
