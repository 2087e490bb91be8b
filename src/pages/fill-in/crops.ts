import SuggestField from '@/components/choose/suggest-field.vue'
import { choices, use } from '@/components/describe'
import { ifAnswered } from '@/utils/reply'
import { type CropTypeItem, farmerReportApi } from './api'

export const cropTypes = (later?: boolean) =>
  choices(farmerReportApi.cropType, {}, ({ cropType }: CropTypeItem) => ({ text: cropType, value: cropType }), later)

/** What a form asks about a plot's crop: any text, which takes its code from a crop of that name. */
export function cropField() {
  const crops = cropTypes()
  return {
    crops,
    field: use(SuggestField, { range: crops, placeholder: '请选择作物类型' }),
    /** Without the crops a renamed one would keep the code of the old. */
    async coded<Plot extends CropTypeItem>(plot: Plot): Promise<Plot> {
      if (!crops.list.length) await ifAnswered(crops.load())
      const named = crops.list.filter(({ cropType }) => cropType === plot.cropType)
      const crop = named.find(({ varietyCode }) => varietyCode === plot.varietyCode) ?? named[0]
      return { ...plot, varietyCode: crop?.varietyCode ?? plot.varietyCode }
    },
  }
}
