/*
 * Builds the form for one of a farmer's plots and the list that leads to it. Capturing the region
 * on the map fills in the area as well, and the crop may be typed freely, so its code is looked up
 * just before the form is posted. The picture of the region lives beside the form and is not sent.
 */
import { reactive, ref } from 'vue'
import { formOf, type ListDescription, storedRecord, use } from '@/components/describe'
import { hasChinese, isFraction } from '@/components/form/checks'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import type { MapCaptureResult } from '@/utils/plantingArea'
import { recordsIn } from '@/utils/recordsIn'
import { type FarmerPlot, farmerReportApi } from '../api'
import { cropField } from '../crops'
import PlantingRegion from '../planting-region.vue'
import { reportForm } from '../reports'
import { farmerList } from './farmerList'

export function plotForm() {
  const form = reactive<FarmerPlot>({
    ...blankTexts('id', 'massifName', 'cropType', 'varietyCode', 'plantingArea'),
    plantingRegion: [],
  })
  /** Only shown: a farmer's plot keeps its region and area. */
  const picture = ref('')
  // Both come from one call and so share one list of crops: the code is looked up among the same
  // crops that the field suggests.
  const { field, coded } = cropField()

  // The area becomes text with two decimals, as the form keeps it: 12.5 turns into '12.50'. It
  // lands in an ordinary field, and a new capture overwrites what was typed there.
  function takeRegion({ img, area }: MapCaptureResult) {
    picture.value = img
    form.plantingArea = area.toFixed(2)
  }

  return formOf({
    ...reportForm(),
    form,
    beside: reactive({ picture }),
    load: storedRecord<FarmerPlot>(form, farmerReportApi.plantList, {
      whole: true,
      // The last source wins in `Object.assign`, so the name and region worked out here replace
      // the raw ones. A plot with id '7' and no name shows '7'.
      take: (plot) =>
        Object.assign(form, plot, {
          massifName: plot.massifName || plot.id,
          plantingRegion: recordsIn(plot.plantingRegion),
        }),
    }),
    // The picture is read at each call, so a capture made after the form was built reaches the
    // control.
    infoList: () => [
      { title: '地块名称', prop: 'massifName', placeholder: '请输入内容' },
      { title: '种植作物', prop: 'cropType', control: field },
      { title: '种植面积', prop: 'plantingArea', placeholder: '请输入内容', inputmode: 'decimal' },
      {
        title: '种植区域',
        star: true,
        prop: 'plantingRegion',
        control: use(PlantingRegion, { picture: picture.value }),
        onChange: takeRegion,
        below: true,
        border: false,
      },
    ],
    checks: [
      ['massifName', '地块名称不能为空', hasChinese, '地块名称格式不正确'],
      ['cropType', '种植作物不能为空', hasChinese, '种植作物格式不正确'],
      ['plantingArea', '种植面积不能为空', isFraction, '种植面积应为小数'],
    ],
    // `coded` may first have to load the crops, hence the await. It returns a copy, so the form
    // keeps its old code while the posted one fits the crop's name; a name that no crop bears
    // keeps the code it had.
    save: async () => $http.post(farmerReportApi.plantEdit, await coded(form)),
  })
}

/**
 * Adding and opening lead to the same page.
 */
export const plotList: ListDescription<FarmerPlot> = {
  ...farmerList(farmerReportApi.plantList),
  addUrl: './add',
  addText: '添加',
  detailUrl: './add',
}
