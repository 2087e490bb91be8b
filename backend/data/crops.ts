/** The crops that are grown in the region, with their codes; two kinds of rice bear the same name. */
export const cropTypes = ['紫茎禾芷', '水稻', '小麦', '油菜', '茶叶', '柑橘', '葡萄', '番茄', '水稻'].map(
  (cropType, index) => ({
    cropType,
    varietyCode: `ZW${String(index + 1).padStart(3, '0')}`,
  }),
)
