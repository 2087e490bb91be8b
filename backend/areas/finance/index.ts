import type { digitalFinanceApi, FinanceInstitution, InstitutionEntry } from '@/uni_modules/zv-digitalfinance/api'
import { type Area, type Call, Refusal } from '../../call'
import { find, page, queryById, type Row } from '../../operations'
import { people } from '../../people'
import { after, isReviewed } from '../../review'
import { newId } from '../../store'
import { timeText } from '../../time'
import { applications } from './applications'
import { banners, institutions, organizations } from './institutions'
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

interface Entry extends Row {
  status: string
  userName?: string
  /** What was sent; those of the sample are known otherwise, or not at all. */
  institution?: FinanceInstitution
  createTime?: string
}

/** Institutions that have asked to join, by the member who asked. */
const entries: Entry[] = [
  { id: '25001', createBy: people[2].id, status: 'PASS', userName: 'qingheyouxuan' },
  { id: '25002', createBy: people[3].id, status: 'NOPASS' },
  { id: '25003', createBy: people[4].id, status: 'AUDIT' },
  { id: '25004', createBy: people[11].id, status: 'FREEZE' },
]

const institutionTypes: Record<string, string> = { INSURANCE: '保险机构', MONEY: '金融机构', GUARANTEE: '担保机构' }

/** Whoever has passed gets an account, and stands among the institutions. */
const reviewed = after(({ rows }) => {
  for (const entry of rows(entries)) {
    if (entry.status !== 'AUDIT' || !isReviewed(entry)) continue
    Object.assign(entry, { status: 'PASS', userName: `jg${entry.id.slice(-6)}` })
    rows(institutions).unshift(entry.institution!)
  }
})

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

  'GET szjr/cxSzjrOrganization-api/list': reviewed(page(institutions, { search: ['name'] })),
  'GET szjr/cxSzjrOrganization-api/detail': ({ id }: { id: string }, { rows }) => {
    const institution = find(rows(institutions), id)
    const isTheirs = ({ organizationId }: { organizationId: string }) => organizationId === id
    return {
      ...institution,
      loansList: rows(loans).filter(isTheirs),
      insuranceList: rows(insurances).filter(isTheirs),
      guaranteeList: institution.name.startsWith(organizations[3].name) ? rows(guarantees) : [],
    }
  },
  'POST szjr/cxSzjrOrganization-api/apply': (sent: InstitutionEntry, { me, rows }: Call) => {
    if (rows(institutions).some(({ name }) => name === sent.name)) throw new Refusal('该机构已入驻')
    const id = newId()
    const institution = {
      ...sent,
      id,
      typeName: institutionTypes[sent.type],
      introduce: sent.introduce.replaceAll('\n', '<br>'),
      level: '',
      photoAlbum: '',
    }
    rows(entries).unshift({ id, createBy: me.id, status: 'AUDIT', createTime: timeText(), institution })
  },
  'POST szjr/cxSzjrOrganization-api/get/result': reviewed((_, { me, rows }) => {
    const { status, userName } = rows(entries).find(({ createBy }) => createBy === me.id) ?? { status: '' }
    return { status, userName }
  }),
} satisfies Area<typeof digitalFinanceApi>
