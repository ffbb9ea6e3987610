import { seedPassword } from '../../seed/shared'
import { ask, world } from '../cases'

const signIn = async (id: string) =>
  (await ask('POST /login', { email: `${id}@pewfold.example`, password: seedPassword })).response.accessToken

test('a session ends with its push messages, by hand or by a new password elsewhere', async () => {
  const [here, there] = [await signIn('maria'), await signIn('maria')]
  for (const who of [here, there]) await ask('POST /updateDeviceInfo', { pushToken: who }, who)
  const registered = () => [...world.sessions.values()].flatMap(({ pushToken }) => pushToken ?? [])
  await ask('PUT /changePassword', { oldPassword: seedPassword, password: 'something new' }, here)
  expect((await ask('POST /feedsList', {}, there)).code).toBe(401)
  expect(registered()).toEqual([here])
  expect((await ask('POST /logout', {}, here)).code).toBe(200)
  expect((await ask('POST /feedsList', {}, here)).code).toBe(401)
  expect(registered()).toEqual([])
})

test('a password that was reset by mail ends every session, and the way to the chat', async () => {
  const lost = await signIn('maria')
  const maria = world.people.find(({ _id }) => _id === 'maria')!
  const { email, chatPassword } = maria
  await ask('POST /forgotPassword', { email })
  const reset = { email, newPassword: 'candle', passcode: world.outbox.at(-1)?.code, mark: 'm1' }
  expect((await ask('POST /forgotPasswordNew', reset)).response).toBe(undefined)
  // Whoever got no answer sends it again.
  expect((await ask('POST /forgotPasswordNew', reset)).code).toBe(200)
  expect((await ask('POST /feedsList', {}, lost)).code).toBe(401)
  expect(maria.chatPassword).not.toBe(chatPassword)
})

test('a passcode that went to a phone number resets no password', async () => {
  const maria = world.people.find(({ _id }) => _id === 'maria')!
  const { email, password } = maria
  // Whoever holds her open phone could have put in a number of their own.
  maria.phoneNumber = '+1 555 000 99 99'
  await ask('POST /oneTimePasscode', { email, phoneNumber: maria.phoneNumber, oldUser: true })
  const reset = { email, newPassword: 'candle', passcode: world.outbox.at(-1)?.code }
  expect((await ask('POST /forgotPasswordNew', reset)).code).toBe(400)
  expect(maria.password).toBe(password)
})

test('a new account needs the passcode that was sent to its address', async () => {
  const fields = { firstName: 'Ana', lastName: 'Cruz', email: 'ana@new.example', username: '@ana_cruz' }
  const form = { ...fields, password: 'long enough', dob: '02-29-2000' }
  const signUp = async (passcode?: string) => (await ask('POST /signup', { ...form, passcode })).code
  const request = async () => {
    const { data } = await ask('POST /oneTimePasscode', { email: form.email, phoneNumber: '' })
    return { data, code: world.outbox.at(-1)?.code as string }
  }
  const other = (code: string) => String((Number(code) + 1) % 1_000_000).padStart(6, '0')

  expect(await signUp('123456')).toBe(400)
  const first = await request()
  expect(new Date(first.data.expirationDate).getTime()).toBeGreaterThan(Date.now())
  const later = Date.now() + 11 * 60_000
  world.now = () => later
  expect((await ask('POST /signup', { ...form, passcode: first.code })).msg).toMatch('expired')

  const guessed = await request()
  for (let i = 0; i < 5; i++) expect(await signUp(other(guessed.code))).toBe(400)
  expect(await signUp(guessed.code)).toBe(400)

  const { code } = await request()
  expect(await signUp(other(code))).toBe(400)
  const { response } = await ask('POST /signup', { ...form, passcode: code })
  expect(response).toMatchObject({ name: 'Ana Cruz', isEmailVerify: true, step: 0 })
  expect(response.chatPassword).toBeTruthy()
  expect(response.password).toBeUndefined()
  expect((await ask('POST /feedsList', {}, response.accessToken)).code).toBe(200)

  expect((await ask('POST /emailChecker', { email: 'ANA@new.example' })).code).toBe(400)
  expect((await ask('GET /checkUserName?username=%40ana_cruz')).code).toBe(400)
  expect((await ask('POST /oneTimePasscode', { email: form.email })).code).toBe(400)
})

test('a provider’s sign-in counts only with the token of that very account', async () => {
  const profile = { provider: 'google' as const, id: 'g-1', name: 'Ann Lee', email: 'ann@mail.example' }
  world.providerTokens.set('proof', { ...profile, gender: '', birthday: '', photo: '' })
  const enter = (body: object) => ask('POST /signupFacebook', { fbId: 'g-1', signintype: 1, ...body })
  expect((await enter({ providerToken: 'made-up' })).code).toBe(400)
  expect((await enter({ fbId: 'g-2', providerToken: 'proof' })).code).toBe(400)
  expect((await enter({ signintype: 2, providerToken: 'proof' })).code).toBe(400)
  const first = await enter({ providerToken: 'proof', email: 'maria@pewfold.example' })
  expect(first.response).toMatchObject({ email: 'ann@mail.example', username: '@ann_lee' })
  // Several may have no address.
  for (const id of ['f-1', 'f-2']) {
    const [provider, name, rest] = ['facebook' as const, 'Peter Lee', { gender: '', birthday: '', photo: '' }]
    world.providerTokens.set(id, { provider, id, name, email: '', ...rest })
    expect((await enter({ fbId: id, signintype: 2, providerToken: id })).code).toBe(200)
  }
  const again = await enter({ providerToken: 'proof' })
  expect(again.response).toMatchObject({ _id: first.response._id, socialStatus: true })
})
