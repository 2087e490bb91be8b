/** Ways in which loans and guarantees are to be had. */
export const channelTabs = [
  { name: '热门产品', query: {} },
  { name: '线上产品', query: { type: 'ONLINE' } },
  { name: '线下产品', query: { type: 'OFFLINE' } },
]

export const channelName = (type?: string) => (type === 'ONLINE' ? '线上' : '线下')
