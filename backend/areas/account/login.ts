/*
 * Signs members in by phone: `sendLoginCode` comes first, then `login` exchanges the code for a
 * token.
 */
import { type Call, Refusal, Told } from '../../call'
import { checkCode, people, sendCode, signIn } from '../../people'

export interface Proof {
  phone: string
  code: string
}

export function sendLoginCode({ phone }: Pick<Proof, 'phone'>, { rows }: Call) {
  sendCode(phone, rows)
  return new Told('验证码已发送，请注意查收')
}

export function login({ phone, code }: Proof, { rows }: Call) {
  checkCode(phone, code, rows)
  // Checked after the code, so a wrong code doesn't reveal that an account is closing.
  if (rows(people).some((person) => person.phone === phone && person.leaving))
    throw new Refusal('您的账号已申请注销，期间不可登录', 2000)
  return { tokenValue: signIn(phone, rows) }
}
