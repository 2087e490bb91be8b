/** The packages and labels that enterprises have been given. */
export const materialApplications = [
  { id: '8001', materialId: '8101', materialName: '禾芷区域品牌礼盒', type: '2', status: '3' },
  { id: '8002', materialId: '8102', materialName: '禾芷保鲜托盒', type: '2', status: '3' },
  { id: '8003', materialId: '8103', materialName: '禾芷手提袋', type: '2', status: '1' },
  { id: '8004', materialId: '8201', materialName: '区域公用品牌标识', type: '1', status: '3' },
  { id: '8005', materialId: '8202', materialName: '绿色食品标识', type: '1', status: '2' },
].map((application) => ({ ...application, createBy: '102' }))
