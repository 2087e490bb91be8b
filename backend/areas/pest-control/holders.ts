import type { PreventCodeHolder } from '../../../src/pages/pestControl/api'
import { people } from '../../people'
import { towns } from '../../data/region'
import { name, phone, pick, rows } from '../../data/sample'

export const crops = ['早稻', '单季稻', '晚稻', '油菜', '小麦', '玉米', '茶叶']

/** The sample farmers hold prevention codes too. */
const farmers = people.filter(({ memberRoles }) => memberRoles.includes('farmer'))

const villages = ['柳岸村', '禾田村', '东篱村', '月湾村']

/** Every third household has a second farm; codes of one household differ in their last two digits. */
export const holders: PreventCodeHolder[] = rows(14, (household) =>
  rows(household % 3 ? 1 : 2, (farm) => {
    const index = household * 2 + farm
    const plots = rows((index % 3) + 1, (n) => ({
      village: pick(villages, index + n),
      area: 6 + ((index * 5 + n) % 14),
    }))
    return {
      id: `38010200202400${100 + household}0${farm + 1}`,
      owner: farmers[household]?.username ?? name(household),
      phone: farmers[household]?.phone ?? phone(household),
      town: pick(towns, household),
      town_dictText: pick(towns, household),
      address: `${pick(villages, index)}${farm ? '东' : '南'}畈${index + 3}号田`,
      plantType_dictText: pick(crops, household),
      plantArea: JSON.stringify(plots),
      totalArea: plots.reduce((sum, { area }) => sum + area, 0),
    }
  }),
).flat()

const householdOf = (code: string) => code.slice(0, -2)
export const isOneHousehold = (holder: PreventCodeHolder, code: string) => householdOf(holder.id) === householdOf(code)
