/*
 * Builds the sample reports on red fire ants; the routes that list and extend them are in the
 * area's index. Values follow from the index, so they stay the same between starts, apart from the
 * dates, which count back from today.
 */
import type { RedFireAntReport } from '@/pages/pestControl/api'
import { towns } from '../../data/region'
import { name, phone, pick, placeNear, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

const sites = ['绿化带', '育苗基地', '江堤草坪', '废弃菜地', '村口公园']

export const redFireAntReports: RedFireAntReport[] = rows(23, (index) => {
  const { lat, lon } = placeNear(index)
  const town = pick(towns, index)
  // Recovered baits are the placed ones less 0 to 2, so they never exceed them: index 8 gives 50
  // and 48. Index 3 has a photo count of 0 and thus an empty text.
  return {
    id: String(4601 + index),
    town: `${town}${pick(sites, index)}`,
    scecePhoto: rows((index + 1) % 4, (n) => picture('ants', `ant-${index}-${n}`, '红火蚁')).join(),
    monitorArea: String(5 + ((index * 7) % 40)),
    researchTime: daysAgo(index * 2, '08:40:00'),
    pointAddress: `${town}${pick(sites, index)}监测点`,
    crood: `${lon},${lat}`,
    address: '',
    researchArea: String(2 + (index % 9)),
    putCount: String(20 + (index % 5) * 10),
    recycleCount: String(20 + (index % 5) * 10 - (index % 3)),
    suspectedCount: String(index % 4),
    nestCount: String(index % 3),
    isDetection: index % 2,
    phone: phone(index),
    informant: name(index),
  }
})
