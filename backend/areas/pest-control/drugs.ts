/*
 * Holds the sample ingredients and the mixtures made from them. In a recipe, the comma-separated
 * fields run in parallel: the second entry of `dosage` belongs to the second of `drugId`, so all
 * of them must keep the same order and length.
 */
import type { Recipe } from '@/pages/pestControl/work/records'

/**
 * Turns the id into text, the form in which ids are kept in these lists. The content is text too,
 * with its two decimals.
 */
const drug = (id: number, type: string, ingredient: string, content: string) => ({
  id: String(id),
  type,
  ingredient,
  content,
})

/** Active ingredients as they are sold: 1 main drugs, 2 auxiliary agents. */
export const drugs = [
  drug(4701, '1', '吡蚜酮', '25.00'),
  drug(4702, '1', '吡蚜酮', '50.00'),
  drug(4703, '1', '三环唑', '75.00'),
  drug(4704, '1', '氯虫苯甲酰胺', '20.00'),
  drug(4705, '1', '井冈霉素', '20.00'),
  drug(4706, '1', '噻呋酰胺', '24.00'),
  drug(4707, '1', '苯醚甲环唑', '30.00'),
  drug(4708, '2', '飞防沉降剂', '13.00'),
  drug(4709, '2', '有机硅', '99.00'),
  drug(4710, '2', '植物油增效剂', ''),
]

/** The sample flyer's mixtures. */
export const recipes: (Recipe & { createBy: string })[] = [
  {
    id: '4801',
    createBy: '108',
    type: '1',
    name: '配方1',
    drugId: '氯虫苯甲酰胺,井冈霉素',
    shape: '悬浮剂,水剂',
    content: '20.00,20.00',
    spec: '毫升,毫升',
    pack: '瓶,瓶',
    dosage: '10,12',
    amount: '10,60',
    zbl: '200%,1200%',
  },
  { id: '4802', createBy: '108', type: '2', name: '配方1', drugId: '飞防沉降剂', content: '13.00' },
  {
    id: '4803',
    createBy: '108',
    type: '1',
    name: '配方2',
    drugId: '吡蚜酮,三环唑',
    shape: '可湿性粉剂,可湿性粉剂',
    content: '50.00,75.00',
    spec: '克,克',
    pack: '袋 ,袋 ',
    dosage: '10,10',
    amount: '12,20',
    zbl: '600%,1500%',
  },
]
