export const pests = [
  '二化螟',
  '小菜蛾',
  '蝗虫',
  '蚜虫',
  '斜纹夜蛾',
  '霜霉病',
  '灰霉病',
  '根腐病',
  '稻飞虱',
  '白粉病',
].map((name, index) => ({ id: String(4501 + index), name }))
