/*
 * Joins the finance routes: product search, applications, institutions and the entry of new ones.
 * Products of all three kinds get the same list and detail routes from one helper. Visits are
 * state kept here: browsing puts one at the front and the recommendation reads the caller's first.
 * An institution that applies is stored inside an entry under audit, not in the list of
 * institutions, and its sender asks for the result separately.
 */
import type { digitalFinanceApi, InstitutionEntry } from '@/uni_modules/zv-digitalfinance/api'
import { type Area, Refusal } from '../../call'
import { addOnce, find, page, queryById, type Row } from '../../operations'
import { newId } from '../../store'
import { applications } from './applications'
import { banners, entries, institutions, organizations } from './institutions'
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
/**
 * Keyed by the type of the last visit; a caller without visits is given the entry for MONEY.
 */
const recommendations: Record<string, string> = { MONEY: '贷款产品', GUARANTEE: '担保产品', INSURANCE: '保险产品' }

/**
 * Gives an applying institution the name of its type from the code it sent.
 */
const institutionTypes: Record<string, string> = { INSURANCE: '保险机构', MONEY: '金融机构', GUARANTEE: '担保机构' }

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
    // Added at the front because the recommendation takes the first match as the latest. Callers
    // without a person share the undefined id, and so one history.
    rows(visits).unshift({ userId: person?.id, type })
  },
  'GET szjr/cxSzjrOrganizationBrowse-api/recommendation': (_, { person, rows }) =>
    recommendations[rows(visits).find(({ userId }) => userId === person?.id)?.type ?? 'MONEY'],
  'GET szjr/cxSzjrLoans-api/browseDuration': () => undefined,
  'GET szjr/cxSzjrInsurance-api/browseDuration': () => undefined,

  'GET szjr/cxSzjrOrganization-api/list': page(institutions, { search: ['name'] }),
  'GET szjr/cxSzjrOrganization-api/detail': ({ id }: { id: string }, { rows }) => {
    const institution = find(rows(institutions), id)
    // Loans and insurance name their institution by id. Guarantees are matched below by name
    // instead: an institution whose name begins with that of the fourth organization gets all of
    // them, so the order of organizations matters.
    const isTheirs = ({ organizationId }: { organizationId: string }) => organizationId === id
    return {
      ...institution,
      loansList: rows(loans).filter(isTheirs),
      insuranceList: rows(insurances).filter(isTheirs),
      guaranteeList: institution.name.startsWith(organizations[3].name) ? rows(guarantees) : [],
    }
  },
  'POST szjr/cxSzjrOrganization-api/apply': (sent: InstitutionEntry, call) => {
    // The name is compared inside the callback, so a throw there ends the call before an entry is
    // returned for storing.
    addOnce(entries, call, () => {
      if (call.rows(institutions).some(({ name }) => name === sent.name)) throw new Refusal('该机构已入驻')
      const id = newId()
      // Fields after the spread replace what was sent: line breaks become tags, so two lines are
      // joined by <br>, and level and album start empty.
      const institution = {
        ...sent,
        id,
        typeName: institutionTypes[sent.type],
        introduce: sent.introduce.replaceAll('\n', '<br>'),
        level: '',
        photoAlbum: '',
      }
      // Entry and institution share one id, which lets either be found from the other.
      return { id, createBy: call.me.id, status: 'AUDIT', institution }
    })
  },
  'POST szjr/cxSzjrOrganization-api/get/result': (_, { me, rows }) => {
    // A member who has not applied gets an empty status instead of an error.
    const { status, userName } = rows(entries).find(({ createBy }) => createBy === me.id) ?? { status: '' }
    // Passes on two fields, so the owner and the nested institution stay out of the answer.
    return { status, userName }
  },
} satisfies Area<typeof digitalFinanceApi>
