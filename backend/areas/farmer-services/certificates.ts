/*
 * Answers a lookup of one person's holdings once the code has been checked against the phone.
 * Phone and name must both match the same record, which supplies sex and birthday; the land, house
 * and equity texts are constants.
 */
import type { ThreeCapitalsRecord } from '@/api/modules/farmerServices'
import { type Call, Refusal } from '../../call'
import { checkCode, people } from '../../people'

type Question = Record<'realname' | 'phone' | 'idCard' | 'code', string>

/** What the land and house register holds about a sample person, whatever identity number is given. */
export function certificate({ realname, phone, idCard, code }: Question, { rows }: Call): ThreeCapitalsRecord {
  // Its result is not used, so only a throw from it can stop the lookup.
  checkCode(phone, code, rows)
  const person = rows(people).find((one) => one.phone === phone && one.username === realname)
  if (!person) throw new Refusal('未查询到该人员的三资信息')
  return {
    realname,
    sex: person.sex === 2 ? '女' : '男',
    birthday: person.birthday,
    idCard,
    phone,
    landInformation: '白鹭镇下塘村承包地3块，共4.6亩，确权证号云(2016)0380102号',
    houseSite: '白鹭镇下塘村26号，宅基地面积120平方米',
    equityInfo: '下塘村股份经济合作社人口股1股、农龄股18股',
  }
}
