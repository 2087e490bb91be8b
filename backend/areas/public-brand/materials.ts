import { enterprises } from '../../data/producers'

const issued = [
  { materialId: '8101', materialName: '禾芷区域品牌礼盒', type: '2', status: '3' },
  { materialId: '8102', materialName: '禾芷保鲜托盒', type: '2', status: '3' },
  { materialId: '8103', materialName: '禾芷手提袋', type: '2', status: '1' },
  { materialId: '8201', materialName: '区域公用品牌标识', type: '1', status: '3' },
  { materialId: '8202', materialName: '绿色食品标识', type: '1', status: '2' },
]

/** The packages and labels that enterprises have applied for. */
export const materialApplications = enterprises.flatMap(({ id: subjectId }) =>
  issued.map((application, index) => ({ ...application, id: `${subjectId}${index + 1}`, subjectId })),
)
