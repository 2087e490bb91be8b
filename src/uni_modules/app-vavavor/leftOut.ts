import { $isHw } from '@/api/config'
import { isMatch } from '@/utils/zvregular'
import type { LifeService } from './api'

/** This region's edition offers nobody who opens locks. */
export const isLeftOut = ({ introduction }: LifeService) => $isHw && isMatch(introduction, '开锁')
