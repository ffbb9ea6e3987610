import { notificationValidationCheck, type PushEnvelope } from './PushMessageData'

const message: PushEnvelope = { collapseKey: '', sender: '123456789012', messageType: '', sentTime: 1 }

test.each<[changes: Partial<PushEnvelope>, isAccepted: boolean]>([
  [{}, true],
  [{ collapseKey: null }, false],
  [{ messageType: undefined }, false],
  [{ sender: null }, false],
  [{ sentTime: 0 }, false],
])('a message with %j is accepted: %s', (changes, isAccepted) => {
  expect(notificationValidationCheck({ ...message, ...changes })).toBe(isAccepted)
  expect(notificationValidationCheck()).toBe(false)
})
