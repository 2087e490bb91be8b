import type { PreventCodeHolder } from '@/pages/pestControl/api'
import { people } from '../../people'
import { towns, villageOf } from '../../data/region'
import { name, phone, pick, rows } from '../../data/sample'

export const crops = ['早稻', '单季稻', '晚稻', '油菜', '小麦', '玉米', '茶叶', '紫茎禾芷', '柑橘', '蔬菜']

/** They stand in the fields whenever a job is done. */
const perennial = ['紫茎禾芷', '柑橘', '茶叶', '蔬菜']

/** The sample farmers hold prevention codes too. */
const farmers = people.filter(({ memberRoles }) => memberRoles.includes('farmer'))

/** Every third household has a second farm; codes of one household differ in their last two digits. */
export const holders: PreventCodeHolder[] = rows(14, (household) =>
  rows(household % 3 ? 1 : 2, (farm) => {
    const index = household * 2 + farm
    // The sample farmers live in the fourth and the fifth town.
    const town = pick(towns, household + 3)
    const plots = rows((index % 3) + 1, (n) => ({
      village: villageOf(town, farm + n),
      area: 6 + ((index * 5 + n) % 14),
    }))
    return {
      id: `38010200202400${100 + household}0${farm + 1}`,
      owner: farmers[household]?.username ?? name(household),
      phone: farmers[household]?.phone ?? phone(household),
      town,
      town_dictText: town,
      address: `${villageOf(town, farm)}${farm ? '东' : '南'}畈${index + 3}号田`,
      plantType_dictText: pick(perennial, household),
      plantArea: JSON.stringify(plots),
      totalArea: plots.reduce((sum, { area }) => sum + area, 0),
    }
  }),
).flat()

const householdOf = (code: string) => code.slice(0, -2)
export const isOneHousehold = (holder: PreventCodeHolder, code: string) => householdOf(holder.id) === householdOf(code)
