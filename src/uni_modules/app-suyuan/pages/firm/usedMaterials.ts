import { type FormRow, use, type DetailRow, textRows, type Choices } from '@/components/describe'
import type { DictItem } from '@/api/types'
import PickField from '@/components/choose/pick-field.vue'
import { withUnit } from '@/utils/object'
import type { FarmingMaterial, ProduceRecord, UsedMaterial } from '../../api'

// Fertilisers and pesticides that went into the work.

interface Use {
  materialId: string
  firm: string
}

/** The picker of the material; a choice also fills in who makes it. */
export function materialField(title: string, range: Choices<FarmingMaterial & DictItem>, material: Use): FormRow<Use> {
  return {
    title,
    prop: 'materialId',
    control: use(PickField<FarmingMaterial & DictItem>, { range }),
    onChange: ({ firm }: FarmingMaterial) => (material.firm = firm),
  }
}

export const usedAmounts = ({ expendList = [] }: ProduceRecord) =>
  expendList.map(({ materialName = '', amount }) => `${materialName}:${withUnit(amount, 'kg')};`)

/** One group of rows for each material. */
export function usedRows(
  name: string,
  { expendList = [] }: Partial<ProduceRecord>,
  texts: (used: UsedMaterial) => Parameters<typeof textRows>[0],
): DetailRow[] {
  return expendList.map((used, position) => ({
    title: `${name}${position + 1}`,
    children: [...textRows(texts(used)), { title: '图片', pictures: used.image }],
  }))
}
