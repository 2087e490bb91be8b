/*
 * Builds the form for a plot that an enterprise plants, and the list of such plots. Loading and
 * saving come from `firmForm`, with two steps of its own put in: a loaded plot gets its crop's
 * name from the code, and a plot about to be sent gets the code from the name. Capturing the
 * region fills in both the picture and the area, and both are saved.
 */
import { reactive } from 'vue'
import { fill, formOf, type ListDescription, use } from '@/components/describe'
import { hasChinese, isFraction } from '@/components/form/checks'
import { blankTexts } from '@/utils/object'
import type { MapCaptureResult } from '@/utils/plantingArea'
import { type FirmPlotReport, produceReportApi } from '../api'
import { cropField } from '../crops'
import PlantingRegion from '../planting-region.vue'
import { firmForm, firmList } from './firmReport'

export function plotForm() {
  // The kind sits in the form because `firmForm` asks for the stored record by it and sends it
  // along when saving.
  const form = reactive<FirmPlotReport>({
    ...blankTexts('id', 'massifName', 'cropType', 'varietyCode', 'plant', 'productPhoto'),
    plantingRegion: [],
    type: 'plant',
  })
  // One call, so `take`, the field and `coded` all work on the same list of crops.
  const { crops, field, coded } = cropField()

  // The name is set after `fill`, which would otherwise put the stored one back. Codes are
  // compared as texts, so 12 matches '12'. Where the crops are not there yet or none has the code,
  // the stored name stays.
  function take(plot: FirmPlotReport) {
    fill(form, plot)
    const crop = crops.list.find(({ varietyCode }) => String(varietyCode) === String(plot.varietyCode))
    if (crop) form.cropType = crop.cropType
  }

  // The picture belongs to the form here, so it is sent, and the check on `productPhoto` fails
  // until a region is captured.
  function takeRegion({ img, area }: MapCaptureResult) {
    form.productPhoto = img
    form.plant = area.toFixed(2)
  }

  return formOf({
    ...firmForm(form, produceReportApi, { take, toSend: coded }),
    infoList: () => [
      { title: '地块名称', prop: 'massifName', placeholder: '请输入内容' },
      { title: '种植作物', prop: 'cropType', control: field },
      { title: '种植面积', prop: 'plant', placeholder: '请输入内容', inputmode: 'decimal' },
      {
        title: '种植区域',
        star: true,
        prop: 'plantingRegion',
        control: use(PlantingRegion, { picture: form.productPhoto }),
        onChange: takeRegion,
        below: true,
        border: false,
      },
    ],
    checks: [
      ['massifName', '地块名称不能为空', hasChinese, '地块名称格式不正确'],
      ['cropType', '种植作物不能为空', hasChinese, '种植作物格式不正确'],
      ['plant', '种植面积不能为空', isFraction, '种植面积应为小数'],
      ['productPhoto', '种植区域不能为空'],
    ],
  })
}

/**
 * Asks for the same kind that the form writes; the two must agree, or saved plots would not be the
 * ones the list asks for.
 */
export const plotList: ListDescription<FirmPlotReport> = {
  ...firmList(produceReportApi, 'plant'),
  addUrl: './add',
  addText: '添加',
  detailUrl: './add',
}
