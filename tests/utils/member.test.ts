/*
 * Checks that an answer asked for by one member is dropped when another has signed in before it
 * arrives.
 */
import { expect, test } from 'vitest'
import { askMember, keepMember, ownInfo } from '@/utils/member'
import { installBackend } from '../support/backend'

const backend = installBackend()
const signIn = (phone: string) => keepMember(phone, backend.signIn(phone))

test('a late answer never names the last member after another one has signed in', async () => {
  signIn('13900000001')
  // Keeps the reply back until answer() is called, which lets the second sign-in overtake it.
  const answer = backend.hold('module/default/member/portal/user-api/info')
  void askMember()
  signIn('13900000002')
  await answer()
  expect(ownInfo()).toEqual({})

  await askMember()
  expect(ownInfo().phone).toBe('13900000002')
})
