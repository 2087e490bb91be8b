/** The kinds of insurance; the first stands for all of them. */
export const insureType = [
  { key: '', name: '默认' },
  { key: 'SCCB', name: '农业成产成本保险' },
  { key: 'CL', name: '农业产量保险' },
  { key: 'ZS', name: '农业指数保险' },
]

export function getTagName(type?: string | number | null) {
  return insureType.find(({ key }) => key === (type === 0 ? '' : type))?.name ?? '未知'
}
