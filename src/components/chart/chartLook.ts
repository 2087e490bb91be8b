/** The colours of series that bring none of their own, in their order. */
export const chartColors = [
  '#258FFF',
  '#1CC6AC',
  '#4969DF',
  '#fac858',
  '#ee6666',
  '#3ba272',
  '#fc8452',
  '#9a60b4',
  '#ea7ccc',
]

/** What every chart starts from; settings say only what is different. */
export function chartLook(isElder: boolean) {
  const variables = getComputedStyle(document.documentElement)
  const text = { color: variables.getPropertyValue('--text-2'), fontSize: isElder ? 16 : 11 }
  const axis = {
    axisLine: { show: false },
    axisTick: { show: false },
    axisLabel: text,
    splitLine: { lineStyle: { color: variables.getPropertyValue('--line') } },
  }
  return {
    color: chartColors,
    animation: !matchMedia('(prefers-reduced-motion: reduce)').matches,
    categoryAxis: axis,
    /** As large as the labels leave it. */
    grid: { left: 0, top: 10, right: 0, bottom: 0 },
    valueAxis: { ...axis, splitNumber: isElder ? 3 : 5 },
    /** A finger that moves along the page goes on to scroll it. */
    dataZoom: { preventDefaultMouseMove: false },
    tooltip: { confine: true, padding: 8, borderWidth: 0, textStyle: { ...text, fontSize: text.fontSize + 2 } },
    line: { smooth: true, showSymbol: false, lineStyle: { width: 3 }, triggerEvent: true },
    pie: { label: { show: false }, labelLine: { show: false } },
    map: {
      top: 0,
      bottom: 0,
      label: { show: true, color: '#00000099', fontSize: isElder ? 12 : 8 },
      labelLayout: { hideOverlap: true },
      emphasis: { label: { show: false } },
      selectedMode: false,
    },
  }
}
