import { name, owner, phone, pick, placeNear, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

const machine = (index: number) => {
  const { address, lat, lon } = placeNear(index + 11)
  return { workPosition: address, dimension: Number(lat), longitude: Number(lon), releaseTime: daysAgo(index) }
}

export const machineNeeds = rows(9, (index) => ({
  id: String(9901 + index),
  ...machine(index),
  releaseName: name(index + 4),
  releasePhone: index === 4 ? '' : phone(index + 90),
  needDetail: pick(
    ['水稻收割35亩，需大型收割机', '茶园修剪12亩', '大棚起垄覆膜，两天内完成', '禾芷基地无人机施肥60亩'],
    index,
  ),
  createBy: owner(index),
}))

export const machineServices = rows(11, (index) => ({
  id: String(9951 + index),
  ...machine(index + 9),
  releaseName: name(index + 6),
  releasePhone: phone(index + 110),
  serviceDetail: pick(['旋耕整地，带机手', '无人机植保飞防', '联合收割机跨区作业', '田间运输车'], index),
  price: index % 4 === 3 ? null : 200 + index * 50,
  imgUrl: picture(pick(['tractor', 'drone'], index), `service-${index}`),
  createBy: owner(index),
}))
