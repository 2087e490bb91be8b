/*
 * Builds the growing bases of two enterprises, each with a description, a picture, an area and an
 * outline for the map. Twelve come from the list of sites and one is added by hand. The devices
 * are then derived from the bases of the first enterprise.
 */
import { placeNear, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

const sites = [
  ['白鹭镇育苗基地', '连栋玻璃温室12座，承担紫茎禾芷种苗繁育，年出苗三百万株，棚内温湿度、水肥全程自动控制。'],
  ['下塘村标准化种植基地', '连片大棚86座，全部装有卷膜机和水肥一体机。'],
  ['柳岸村露天基地', '江边沙壤土，露天种植，按气象站数据安排灌溉。'],
  ['青石桥村良种试验田', '与农科院合作的品种比较试验田。'],
  ['方家坞村山地基地', '海拔420米，昼夜温差大，主攻反季节供应。'],
  ['东篱村采摘园', ''],
  ['禾田村轮作基地', '与单季稻轮作，冬春两茬。'],
  ['云上村高山基地', '夏季避暑种植，配备雨水收集灌溉。'],
  ['月湾村设施农业园', '标准钢架大棚40座。'],
  ['石桥镇加工原料基地', '为酱菜加工提供原料，与当地农户订单合作。'],
  ['柳渡镇冷链配套基地', '采后两小时内入库。'],
  ['古渡镇合作社联营基地', '与三家合作社联营，统一供苗、统一技术、统一收购。'],
] as const

function base(id: string, subjectId: string, [name, intro]: readonly [string, string], index: number) {
  const { lat, lon } = placeNear(index)
  // Converted to numbers so that the offsets below are added and not joined on as text.
  const [south, west] = [Number(lat), Number(lon)]
  // The outline is a small rectangle, listed from the south-west corner by way of the north; the
  // first point is not repeated at the end. Without an intro the image is empty too.
  return {
    id,
    subjectId,
    name,
    intro,
    image: intro && picture(index % 3 ? 'greenhouse' : 'sprout', `base-${id}`),
    area: `${120 + index * 35}`,
    breedType: '紫茎禾芷',
    createTime: daysAgo(400 - index * 20),
    place: [
      {
        points: [
          { lat: south, lng: west },
          { lat: south + 0.002, lng: west },
          { lat: south + 0.002, lng: west + 0.003 },
          { lat: south, lng: west + 0.003 },
        ],
      },
    ],
  }
}

/**
 * The sites get ids 5101 to 5112. Index 20 for the last base gives an area of 820 and a creation
 * date of today, since 400 - 20 * 20 is 0.
 */
export const bases = [
  ...rows(sites.length, (index) => base(String(5101 + index), '2001', sites[index], index)),
  base('5151', '2005', ['竹坞方家生态农场', '家庭农场，还没有安装设备。'], 20),
]
