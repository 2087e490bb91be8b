import { type Area, Content, Refusal } from '../call'
import { upload } from '../uploads'
import { cardOf, tokenOf } from './accounts'

const consultations = '/#/uni_modules/zv-digitalfinance/pages/project/center'
/** The expert among the sample people. */
const expert = '1015'

/** What the chat needs beside its own connection. */
export const chat: Area = {
  'POST im/create': ({ accid, name }: { accid: string; name?: string }, { me, rows }) => {
    if (me.id !== accid) throw new Refusal('只能以本人身份聊天', 403)
    const card = cardOf(accid, rows)!
    card.nick = name || card.nick
    return { accid, token: tokenOf(accid) }
  },
  /** So many hours a consultation may last. */
  'POST im/getBreakTime': () => 2,
  /** Leads to the questions that the expert has been asked; only this address holds his token. */
  'GET development/consultations': (_, { request: { headers } }) =>
    new Content(
      'text/html; charset=utf-8',
      `<!doctype html><meta http-equiv="refresh" content="0;url=${headers?.['x-forwarded-prefix'] ?? ''}${consultations}?uid=${expert}&sdktoken=${tokenOf(expert)}">`,
    ),
  'POST chat/files': (input, call) => {
    const [account, token] = call.request.headers?.authorization?.split(' ') ?? []
    if (!account || token !== tokenOf(account)) throw new Refusal('请先登录聊天服务', 403)
    return upload(input, call)
  },
}
