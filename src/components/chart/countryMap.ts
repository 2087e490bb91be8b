import china from 'china-map/map/json/china.json?raw'
import { MapChart } from 'echarts/charts'
import { VisualMapPiecewiseComponent } from 'echarts/components'
import { registerMap, use } from 'echarts/core'
import { LabelLayout } from 'echarts/features'

use([MapChart, VisualMapPiecewiseComponent, LabelLayout])
registerMap('china', china)
