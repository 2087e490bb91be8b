import type { EmploymentRate, ResidentEmployment } from '@/api/modules/farmerServices'
import { name, phone, pick, rows } from '../../data/sample'

/** A village's people and, among them, a team that is counted as one. */
export const residents: (ResidentEmployment & { id: string })[] = rows(23, (index) => ({
  id: String(index + 1),
  realname: index === 3 ? '竹坞村农机服务专业合作社' : name(index + 2),
  birthday: index === 3 ? '' : `${1962 + ((index * 5) % 40)}-0${(index % 9) + 1}-${10 + (index % 18)}`,
  phone: phone(index + 40),
  city: pick(['澄溪市', '澄溪市', '临岚市', '沧浦市'], index),
  status: pick(['employmentIng', 'employmentIng', 'employmentWait'] as const, index),
  frequency: (index * 3) % 7,
}))

const rates = [0.57, 0.65, 0.64, 0.69, 0.73, 0.71, 0.76, 0.81]

/** Two years, quarter by quarter. */
export const employmentRates: EmploymentRate[] = rates.map((value, index) => ({
  date: `${2025 + Math.floor(index / 4)}年${(index % 4) + 1}季度`,
  value,
}))
