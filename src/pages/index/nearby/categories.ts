/*
 * Lists the categories of nearby services, each with a tile picture made from the raw text of an
 * icon and a tone.
 */
import bolt from '~icons/tabler/bolt?raw'
import buildingStore from '~icons/tabler/building-store?raw'
import clipboard from '~icons/tabler/clipboard-list?raw'
import heartHandshake from '~icons/tabler/heart-handshake?raw'
import homeDollar from '~icons/tabler/home-dollar?raw'
import key from '~icons/tabler/key?raw'
import shoppingBag from '~icons/tabler/shopping-bag?raw'
import spray from '~icons/tabler/spray?raw'
import tractor from '~icons/tabler/tractor?raw'
import truck from '~icons/tabler/truck-delivery?raw'
import { $isHw } from '@/api/config'
import { tilePicture } from '@/utils/tilePicture'

/**
 * `农机服务`, `农机需求` and `房屋出租` are also keys of `sources` in `points.ts`, so a label changed here has
 * to change there too.
 */
const all = [
  { label: '农机服务', img: tilePicture(tractor, 'green') },
  { label: '农机需求', img: tilePicture(clipboard, 'orange') },
  { label: '房屋出租', img: tilePicture(homeDollar, 'violet') },
  { label: '农贸市场', img: tilePicture(shoppingBag, 'red') },
  { label: '物流网点', img: tilePicture(truck, 'teal') },
  { label: '商家网点', img: tilePicture(buildingStore, 'blue') },
  { label: '家政服务', img: tilePicture(heartHandshake, 'red') },
  { label: '保洁服务', img: tilePicture(spray, 'teal') },
  { label: '门锁服务', img: tilePicture(key, 'violet') },
  { label: '水电维修', img: tilePicture(bolt, 'orange') },
]

/**
 * One category is left out when `$isHw` is set; otherwise this is the same array as `all`, not a
 * copy.
 */
export const categories = $isHw ? all.filter(({ label }) => label !== '门锁服务') : all
