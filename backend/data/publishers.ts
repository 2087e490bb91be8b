import { people } from '../people'
import { name, phone, sex } from './sample'

const sexes = { 1: '男', 2: '女' } as const

/** Who published a sample record: a member who can sign in, or somebody else. */
export function publisherOf(index: number, memberId?: string) {
  const member = people.find(({ id }) => id === memberId)
  if (member) {
    const { id: createBy, username: name, phone, sex, birthday } = member
    return { createBy, name, phone, sex: sexes[sex], birthday }
  }
  return {
    createBy: String(9600 + index),
    name: name(index),
    phone: phone(index + 90),
    sex: sex(index),
    birthday: index % 5 ? `${1965 + ((index * 7) % 38)}-0${(index % 9) + 1}-12` : '',
  }
}
