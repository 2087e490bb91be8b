import type { accountApi } from '../../../src/api/modules/member'
import type { account } from '../../../src/api/modules/account'
import type { FarmerPlot } from '../../../src/pages/fill-in/api'
import { type Area, type Call, Refusal, Told } from '../../call'
import { enterprise, enterprises, type Farmer, farmers } from '../../data/producers'
import { memberAt } from '../../people'
import { newId } from '../../store'
import { bases, goods, greenhouses, lines, warehouses } from '../records/trace'
import { plots } from '../reporting/farmers'

/**
 * Nobody reviews here: who registers can sign in at once. An applicant who sends the form again,
 * say after a lost connection, is still one producer.
 */
function register<T extends { id: string; phone: string }>(rows: T[], isApplicant: (row: T) => boolean, producer: T) {
  const known = rows.find(isApplicant)
  if (rows.some((row) => row !== known && row.phone === producer.phone)) throw new Refusal('该手机号已被其他主体使用')
  if (known) return Object.assign(known, producer, { id: known.id })
  rows.push(producer)
  return producer
}

function giveRole(phone: string, role: string, producer: { farmerId: string } | { enterpriseId: string }, call: Call) {
  const member = memberAt(phone, call.rows)
  return Object.assign(member, producer, { memberRoles: [...new Set([...member.memberRoles, role])] })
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
  rows(goods).push({ ...goods[0]!, id: newId(), subjectId })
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
    const isApplicant = ({ documentNumber }: Farmer) => documentNumber === sent.documentNumber
    const { id, phone } = register(call.rows(farmers), isApplicant, farmer)
    const member = giveRole(phone, 'farmer', { farmerId: id }, call)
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
    const { id, phone } = register(call.rows(enterprises), (known) => known.creditId === creditId, firm)
    giveRole(phone, 'WLW_ENT', { enterpriseId: id }, call)
    equip(id, call)
    return submitted
  },
}
