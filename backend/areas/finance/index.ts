import { type Area, type Call, Refusal } from '../../call'
import { find, page, queryById, type Row } from '../../operations'
import { people } from '../../people'
import { applications } from './applications'
import { banners, institutions } from './institutions'
import { guarantees, insurances, loans } from './products'

/** Products are found by a part of their name. */
const products = (path: string, sample: readonly (Row & { name: string })[]): Area => ({
  [`GET szjr/${path}/list`]: page(sample, {
    search: ['name'],
    filters: { createTime: (row, day) => String(Reflect.get(row, 'createTime')).startsWith(day) },
  }),
  [`GET szjr/${path}/detail`]: queryById(sample),
})

/** The products that each member looked at, the newest first. */
const visits: { userId?: string; type: string }[] = []
const recommendations: Record<string, string> = { MONEY: '贷款产品', GUARANTEE: '担保产品', INSURANCE: '保险产品' }

/** Institutions that have asked to join, by the member who asked. */
const entries: { createBy: string; status: string; userName?: string }[] = [
  { createBy: people[2].id, status: 'PASS', userName: 'qingheyouxuan' },
  { createBy: people[3].id, status: 'NOPASS' },
  { createBy: people[4].id, status: 'AUDIT' },
  { createBy: people[11].id, status: 'FREEZE' },
]

export default {
  ...products('cxSzjrLoans-api', loans),
  ...products('cxSzjrInsurance-api', insurances),
  ...products('cxSzjrGuaranteeApplyNew-api', guarantees),
  // The older paths know the same guarantees by the same ids.
  ...products('cxSzjrGuarantee-api', guarantees),
  ...applications,
  'GET szjr/cxSzjrGuarantee-api/security': ({ organizationId }: { organizationId: string }, { rows }) =>
    rows(guarantees)
      .slice(0, organizationId ? 4 : 0)
      .map(({ id, name }) => ({ id, name })),

  'GET szjr/cxSzjrImage-api/list': page(banners),
  'POST szjr/cxSzjrOrganizationBrowse-api/add': ({ type }: { type: string }, { person, rows }) => {
    rows(visits).unshift({ userId: person?.id, type })
  },
  'GET szjr/cxSzjrOrganizationBrowse-api/recommendation': (_, { person, rows }) =>
    recommendations[rows(visits).find(({ userId }) => userId === person?.id)?.type ?? 'MONEY'],
  'GET szjr/cxSzjrLoans-api/browseDuration': () => undefined,
  'GET szjr/cxSzjrInsurance-api/browseDuration': () => undefined,

  'GET szjr/cxSzjrOrganization-api/list': page(institutions, { search: ['name'] }),
  'GET szjr/cxSzjrOrganization-api/detail': ({ id }: { id: string }, { rows }) => {
    const institution = find(rows(institutions), id)
    const isTheirs = ({ organizationId }: { organizationId: string }) => organizationId === id
    return {
      ...institution,
      loansList: rows(loans).filter(isTheirs),
      insuranceList: rows(insurances).filter(isTheirs),
      guaranteeList: institution.typeName === '担保机构' ? rows(guarantees) : [],
    }
  },
  'POST szjr/cxSzjrOrganization-api/apply': ({ name }: { name?: string }, { me, rows }: Call) => {
    if (rows(institutions).some((institution) => institution.name === name)) throw new Refusal('该机构已入驻')
    rows(entries).unshift({ createBy: me.id, status: 'AUDIT' })
  },
  'POST szjr/cxSzjrOrganization-api/get/result': (_, { me, rows }) => {
    const { status, userName } = rows(entries).find(({ createBy }) => createBy === me.id) ?? { status: '' }
    return { status, userName }
  },
} satisfies Area
