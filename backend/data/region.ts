/**
 * Gives the sample places: a tree of regions, and apart from it the towns with their villages,
 * which are found by name. A child's id begins with its parent's, as in 38, 3801 and 380102,
 * though nothing checks it. A village's index wraps around, but its town must be one of the listed
 * names.
 */
export interface RegionNode {
  id: string
  name: string
  children?: RegionNode[]
}

/**
 * A place without anything below it gets an empty list, not an absent one.
 */
const node = (id: string, name: string, children: RegionNode[] = []): RegionNode => ({ id, name, children })

/** Provinces, cities, districts. Every level has a place without anything below it. */
export const regions: RegionNode[] = [
  node('38', '云岚省', [
    node('3801', '澄溪市', [
      node('380102', '鹤源区'),
      node('380103', '禾塘区'),
      node('380121', '梅溪县'),
      node('380122', '青埠县'),
      node('380181', '松坪市'),
    ]),
    node('3802', '临岚市', [node('380202', '望江区'), node('380203', '东屏区'), node('380221', '石浦县')]),
    node('3803', '沧浦市', [node('380302', '海门区'), node('380321', '长屿县')]),
    node('3890', '云麓林区'),
  ]),
  node('39', '江澜省', [
    node('3901', '南澜市', [node('390102', '清平区'), node('390103', '河湾区'), node('390121', '稻香县')]),
    node('3902', '远湖市', [node('390202', '湖滨区'), node('390221', '芦洲县')]),
  ]),
  node('78', '东屿特别区'),
]

/** The city's towns, each with the villages that belong to it. */
const villages: Record<string, string[]> = {
  鹤源街道: ['源口社区', '鹤鸣社区'],
  城北街道: ['北桥社区', '望湖社区'],
  禾塘街道: ['塘南社区', '禾香社区'],
  白鹭镇: ['下塘村', '柳岸村', '月湾村'],
  竹坞镇: ['方家坞村', '东篱村'],
  石桥镇: ['青石桥村', '石门村'],
  柳渡镇: ['渡头村', '柳塘村'],
  青埠镇: ['青埠头村', '沙洲村'],
  梅溪镇: ['禾田村', '梅林村'],
  云岭镇: ['云上村', '岭脚村'],
  枫林镇: ['红枫村', '后山村'],
  双塔镇: ['塔下村', '双溪村'],
  古渡镇: ['古渡口村', '江湾村'],
  松坪镇: ['松坪村', '长岗村'],
  桃源乡: ['桃花坞村', '溪源村'],
  清潭乡: ['清潭村', '龙口村'],
  雁湖乡: ['雁湖村', '芦荡村'],
}

/**
 * Samples pick towns by index, so a town inserted above moves the addresses after it.
 */
export const towns = Object.keys(villages)

/** One of a town's villages. */
export const villageOf = (town: string, index: number) => villages[town][index % villages[town].length]
