export interface RegionNode {
  id: string
  name: string
  children?: RegionNode[]
}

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

export const towns = [
  '鹤源街道',
  '城北街道',
  '禾塘街道',
  '白鹭镇',
  '竹坞镇',
  '石桥镇',
  '柳渡镇',
  '青埠镇',
  '梅溪镇',
  '云岭镇',
  '枫林镇',
  '双塔镇',
  '古渡镇',
  '松坪镇',
  '桃源乡',
  '清潭乡',
  '雁湖乡',
]
