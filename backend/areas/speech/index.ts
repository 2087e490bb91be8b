/*
 * Answers a signed-in caller with a new speech token.
 */
import type { Area } from '../../call'
import { newToken } from '../../speech/tokens'

export default {
  'GET intelligent/speech/getToken': (_, { me }) => me && { appkey: 'development', token: newToken() },
} satisfies Area
