/*
 * Importing this registers the map series, piecewise visual map, label layout and the "china"
 * outline with echarts.
 */
import { MapChart } from 'echarts/charts'
import { VisualMapPiecewiseComponent } from 'echarts/components'
import { registerMap, use } from 'echarts/core'
import { LabelLayout } from 'echarts/features'
// From echarts 4.9.0, whose licence vite/licences.md names.
import china from './china.json?raw'

use([MapChart, VisualMapPiecewiseComponent, LabelLayout])
registerMap('china', china)
