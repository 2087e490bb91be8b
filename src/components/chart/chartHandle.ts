import { BarChart, LineChart, PieChart } from 'echarts/charts'
import { DataZoomInsideComponent, GridComponent, TooltipComponent } from 'echarts/components'
import { getInstanceByDom, init, use } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'

use([BarChart, LineChart, PieChart, DataZoomInsideComponent, GridComponent, TooltipComponent, SVGRenderer])

/** The chart on an element: the one that it bears already, or a new one of its size. */
export function chartHandle(element: HTMLElement, look?: object) {
  return getInstanceByDom(element) ?? init(element, look, { useCoarsePointer: true })
}
