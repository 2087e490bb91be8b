/**
 * Lists the sample warehouses, each tied to an enterprise by `subjectId`.
 */
export const warehouses = [
  { id: '5101', name: '白鹭镇一号冷库', subjectId: '2001' },
  { id: '5102', name: '白鹭镇二号冷库', subjectId: '2001' },
  { id: '5103', name: '梅溪成品仓', subjectId: '2004' },
  { id: '5104', name: '竹坞保鲜库', subjectId: '2005' },
]
