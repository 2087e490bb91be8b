import { isDeepStrictEqual } from 'node:util'
import type { accountApi } from '@/api/modules/member'
import type { account } from '@/api/modules/account'
import type { FarmerPlot } from '@/pages/fill-in/api'
import { type Area, type Call, Refusal, Told } from '../../call'
import { enterprise, enterprises, type Farmer, farmers } from '../../data/producers'
import { memberAt, people } from '../../people'
import { newId } from '../../store'
import { bases, goods, greenhouses, lines, warehouses } from '../records/trace'
import { plots } from '../reporting/farmers'

const roles = { enterpriseId: 'WLW_ENT', farmerId: 'farmer' }

/**
 * Nobody reviews here: who registers can sign in at once, and is given as a member. An applicant who sends the same form
 * again, say after a lost connection, is still one producer; anybody else who names a known one gets nothing of it.
 */
function register<T extends { id: string; phone: string }>(
  sample: T[],
  number: keyof T,
  producer: T,
  kind: keyof typeof roles,
  { rows }: Call,
) {
  const known = rows(sample).find((row) => row[number] === producer[number])
  if (known && !isDeepStrictEqual({ ...known, id: '' }, { ...producer, id: '' }))
    throw new Refusal('该主体已注册，请使用登记的手机号登录')
  const { phone } = producer
  if (known) return memberAt(phone, rows)
  if (rows(sample).some((row) => row.phone === phone) || rows(people).some((one) => one.phone === phone && one[kind]))
    throw new Refusal('该手机号已被其他主体使用')
  rows(sample).push(producer)
  const member = memberAt(phone, rows)
  return Object.assign(member, { [kind]: producer.id, memberRoles: [...new Set([...member.memberRoles, roles[kind]])] })
}

const submitted = new Told('提交成功，等待审核')

/** The kinds of enterprises by their category; all others grow. */
const bulkTypes: Record<string, string> = { 1201: '3', 1202: '3', 1301: '1', 1302: '2', 1303: '1' }

/** What a new enterprise hasn't shown or promised yet. */
const blank = {
  headPhoto: '',
  headPortrait: '',
  enterprisePhoto: '',
  honor: '',
  credit: '',
  authentication: '',
  isSign: false,
  promiseType: '',
}

/** What the administration sets up for a new enterprise; without it there would be nothing to record. */
function equip(subjectId: string, { rows }: Call) {
  const places = { 一号基地: bases, 一号大棚: greenhouses, 一号仓库: warehouses, 一号生产线: lines }
  if (rows(bases).some((base) => base.subjectId === subjectId)) return
  for (const [name, table] of Object.entries(places)) rows(table).push({ id: newId(), name, subjectId })
  rows(goods).push({ ...goods[0], id: newId(), subjectId })
}

/** The plots that a new farmer has drawn are the first ones to report about. */
function keepPlots(drawn: FarmerPlot[], createBy: string, { rows }: Call) {
  if (rows(plots).some((plot) => plot.createBy === createBy)) return
  rows(plots).push(...drawn.map((plot) => ({ ...plot, id: newId(), createBy })))
}

export const registration: Area<typeof account & typeof accountApi> = {
  'POST nl/cyzt/CxProducer-api/farmerRegister': (sent, call) => {
    const farmer: Farmer = {
      id: newId(),
      farmerName: sent.contacts,
      phone: sent.contactPhone,
      documentNumber: sent.documentNumber,
      farmerAddress: sent.enterpriseAddress,
      address: sent.farmerAddress,
      maritalStatus: '',
      wifeName: '',
      wifePhone: '',
      wifeNumber: '',
      headPhoto: '',
      headPortrait: '',
    }
    const member = register(farmers, 'documentNumber', farmer, 'farmerId', call)
    keepPlots(sent.farmerCropsBOS, member.id, call)
    return submitted
  },
  'POST nl/cyzt/CxProducer-api/enterpriseRegister': (sent, call) => {
    const { contacts, creditId, enterpriseAddress, enterpriseName, latitude, longitude, photo } = sent
    const firm = {
      ...enterprise(newId(), enterpriseName, bulkTypes[sent.categoryName] ?? '0', contacts, sent.phone, '', ''),
      ...blank,
      creditId,
      enterpriseAddress,
      address: enterpriseAddress,
      latitude,
      longitude,
      photo,
    }
    const { enterpriseId = '' } = register(enterprises, 'creditId', firm, 'enterpriseId', call)
    equip(enterpriseId, call)
    return submitted
  },
}
