/*
 * Builds the sample loans, insurances and guarantees that institutions offer. Loans and guarantees
 * share their terms through one helper, while insurances work out their own sums from a premium.
 * Each product points to its provider by position in organizations, and the records later pick
 * from these lists.
 */
import type { GuaranteeProduct, InsuranceProduct, LoanProduct } from '@/uni_modules/zv-digitalfinance/api'
import { phone, pick, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'
import { organizations } from './institutions'

const conditions =
  '<ol><li>在本市从事农业生产经营满一年；</li><li>信用记录良好，无重大不良记录；</li><li>能提供土地流转或经营证明。</li></ol>'

/**
 * The lists differ in length, so the terms combine in changing ways, yet every combination holds:
 * the highest minimum rate, 4.1, lies below the lowest maximum, 4.35, and the longest minimum
 * term, 12, equals the shortest maximum. Keep that when adding values.
 */
const lending = (name: string, index: number) => ({
  name,
  imag: index % 4 === 3 ? '' : picture(pick(['building', 'sprout', 'greenhouse', 'field'], index), `finance-${name}`),
  type: pick(['ONLINE', 'ONLINE', 'OFFLINE'] as const, index),
  allowCondition: conditions,
  maxMoney: pick([30, 100, 50, 300, 20], index),
  minLoanRate: pick([3.45, 3.85, 4.1, 3.6], index),
  maxLoanRate: pick([4.35, 5.2, 6.1], index),
  loansMinDate: pick([3, 6, 12], index),
  loansMaxDate: pick([12, 36, 24, 60], index),
})

const loanNames = ['禾芷种植贷', '惠农快贷', '大棚设施贷', '农机购置贷', '丰收信用贷', '乡村民宿贷']

/**
 * Ids run from 21001 to 21014, and banners refer to some of them, so new loans belong at the end.
 */
export const loans: LoanProduct[] = rows(14, (index) => {
  const name = pick(loanNames, index)
  // The two banks take turns: even indexes go to the first, odd ones to the second.
  const bank = organizations[index % 2]
  return {
    id: String(21001 + index),
    ...lending(name, index),
    introduction: index % 5 === 4 ? '' : `${name}，随借随还，面向本市种植户和合作社，线上申请最快当天放款。`,
    describion: `<p>${name}由<strong>${bank.name}</strong>提供，按日计息，可提前还款。</p>`,
    organizationId: bank.id,
    association: index % 2,
  }
})

const insuranceNames = [
  ['禾芷种植成本保险', 'SCCB'],
  ['水稻产量保险', 'CL'],
  ['茶叶低温气象指数保险', 'ZS'],
  ['大棚设施保险', ''],
] as const

export const insurances: (InsuranceProduct & { createTime: string })[] = rows(12, (index) => {
  const [name, type] = pick(insuranceNames, index)
  // The other sums follow from this one: 48 gives a limit of 1200, a subsidy of 33.6 and an own
  // share of 14.4. Multiplying whole numbers before dividing by 10 avoids the rounding tails that
  // a factor of 0.7 can leave.
  const premium = pick([48, 30, 60, 90], index)
  // Every third product, at indexes 2, 5, 8 and 11, belongs to the second insurer.
  const insurer = organizations[index % 3 === 2 ? 4 : 2]
  return {
    id: String(22001 + index),
    name,
    imag: picture(pick(['sprout', 'rice', 'tea', 'greenhouse'], index), `insurance-${index}`),
    type,
    premium,
    premiumLimit: premium * 25,
    subsidy: (premium * 7) / 10,
    premiumOneself: (premium * 3) / 10,
    auditDate: daysAgo(40 + index).slice(0, 10),
    createTime: daysAgo(index * 2),
    phone: phone(index + 70),
    describion: `${name}保障因自然灾害、病虫害造成的损失，出险后48小时内查勘。`,
    organizationId: insurer.id,
    organizationName: insurer.name,
    association: (index + 1) % 2,
  }
})

const guaranteeNames = ['政银担惠农保', '禾芷产业担保', '农机购置担保', '新型主体担保']

/**
 * The index passed to the shared terms is one ahead, so a guarantee starts with other terms than
 * the loan at the same index. The rates of the partner banks are looked up by position and exist
 * for two banks only: the first lends up to 100 at 3.45 to 4.35, the second up to 300 at 3.65 to
 * 4.75.
 */
export const guarantees: GuaranteeProduct[] = rows(11, (index) => {
  const name = pick(guaranteeNames, index)
  return {
    id: String(23001 + index),
    ...lending(name, index + 1),
    introduction: `<p>${name}，由云岚农业融资担保公司为贷款提供担保，<strong>免抵押</strong>，财政贴息。</p>`,
    maxGuarantee: pick([0.5, 0.8, 1], index),
    collaborateBankList: organizations.slice(0, 2).map(({ id: collaborateId, name: collaborateName }, bank) => ({
      collaborateId,
      collaborateName,
      collaborateMinLoanRate: [3.45, 3.65][bank],
      collaborateMaxLoanRate: [4.35, 4.75][bank],
      collaborateMaxMoney: 100 + bank * 200,
    })),
  }
})
