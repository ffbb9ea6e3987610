import { randomInt } from 'node:crypto'
import { addPerson, handle, nameIsTaken } from '../../people'
import { slug } from '../../pictures/pictures'
import { ownRecord } from '../../views'
import { secret, type User, type World } from '../../world'
import { find, invalid, need, number, type OpenAsk, ok, open, type Routes, refuse, text } from '../kit'
import { chosenHandle } from '../pages/forms'

/** A member's whole record, as signing in gives it, with a new access token. */
const enter = (world: World, user: User) => {
  const accessToken = secret()
  world.sessions.set(accessToken, { by: user._id })
  const { chatPassword, parishId } = user
  return ok({ ...ownRecord(user), accessToken, chatPassword, parishId, isParishLogin: !!parishId })
}

/** A new member goes on with the sign-up where the server says. */
const welcome = ({ world, language }: OpenAsk, fields: Parameters<typeof addPerson>[1]) =>
  enter(world, addPerson(world, { appLanguage: language, step: world.settings.firstStep, ...fields }))

const plain = (email: string) => email.trim().toLowerCase()
/** Some Facebook accounts have no address, which is nobody's. */
const withEmail = (world: World, email: string) =>
  world.people.find(user => user.email && plain(user.email) === plain(email))

const checkEmail = (email: string) => /^\S+@\S+\.\S+$/.test(email.trim()) || refuse('emailInvalid')
const checkPassword = (password: string, least = 8) => password.length >= least || refuse('passwordShort')

/**
 * Gives a member a new password, which ends all sessions but the one that asks for it, and every way to the chat. That
 * session gets what opens the chat again.
 */
const setPassword = ({ world, token, me }: OpenAsk, user: User, password: string) => {
  checkPassword(password, 6)
  user.password = password
  user.chatPassword = secret()
  for (const [other, { by }] of world.sessions)
    if (by === user._id && other !== token) world.sessions.delete(other)
  return me === user ? { chatPassword: user.chatPassword } : {}
}

export const sendPasscode = ({ world, say }: OpenAsk, email: string, phoneNumber?: string) => {
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  const expires = world.now() + world.settings.passcodeMinutes * 60_000
  const type = phoneNumber ? 1 : 2
  world.passcodes.set(plain(email), { code, expires, type, wrongTries: 0 })
  world.send({ to: phoneNumber || email, text: `${say('passcodeSent')} ${code}`, code })
  return { expirationDate: new Date(expires).toISOString(), type }
}

/** A passcode counts once, for its own address, for a while, and not after five wrong guesses. */
export const usePasscode = (world: World, email: string, code: string) => {
  const sent = world.passcodes.get(plain(email)) ?? refuse('passcodeWrong')
  if (sent.expires < world.now()) refuse('passcodeExpired')
  if (sent.code !== code) sent.wrongTries++
  if (sent.wrongTries >= 5) refuse('passcodeSpent')
  if (sent.code !== code) refuse('passcodeWrong')
  world.passcodes.delete(plain(email))
  return sent
}

const providers = ['google', 'facebook']

export const signInRoutes: Routes = {
  'POST /login': open(({ world, body }) => {
    const { email, password } = need(body, 'email', 'password')
    const user = withEmail(world, email) ?? world.people.find(({ username }) => username === handle(email))
    return user?.password === password && user ? enter(world, user) : refuse('wrongSignIn')
  }),
  'POST /logout': ({ world, token }) => {
    world.sessions.delete(token)
    return ok()
  },

  'POST /emailChecker': open(({ world, body }) => {
    const { email } = need(body, 'email')
    checkEmail(email)
    return withEmail(world, email) ? refuse('emailTaken') : { code: 20002 }
  }),
  'GET /checkUserName': open(({ world, query, say }) =>
    nameIsTaken(world, need(query, 'username').username)
      ? refuse('usernameTaken')
      : ok({}, say('usernameFree')),
  ),
  'POST /oneTimePasscode': open(ask => {
    const { email } = need(ask.body, 'email')
    const phoneNumber = text(ask.body, 'phoneNumber')
    checkEmail(email)
    const known = withEmail(ask.world, email)
    if (!known === !!ask.body.oldUser) refuse(known ? 'emailTaken' : 'emailUnknown')
    // A member's passcode goes to the member's own number, whatever the body says.
    const number = phoneNumber && known ? known.phoneNumber : phoneNumber
    return { code: 200, msg: ask.say('passcodeSent'), data: sendPasscode(ask, email, number) }
  }),
  'POST /signup': open(ask => {
    const { world, body } = ask
    const { email, password, dob, passcode } = need(body, 'email', 'password', 'dob', 'passcode')
    const { firstName } = need(body, 'firstName', 'username')
    checkEmail(email)
    if (!/^\d\d-\d\d-\d{4}$/.test(dob)) invalid('dob')
    checkPassword(password)
    if (withEmail(world, email)) refuse('emailTaken')
    const username = chosenHandle(world, body, 'username')
    const { type } = usePasscode(world, email, passcode)
    return welcome(ask, {
      firstName,
      lastName: text(body, 'lastName'),
      email: email.trim(),
      password,
      username,
      dob,
      phoneNumber: text(body, 'phoneNumber'),
      isPhoneVerify: type === 1,
      isEmailVerify: type === 2,
    })
  }),

  'POST /checkFacebook': open(({ world, body }) => {
    const { fbId } = need(body, 'fbId')
    if (world.people.some(user => user.fbId === fbId)) return ok()
    const proof = world.providerTokens.get(text(body, 'providerToken'))
    const known = withEmail(world, proof?.email ?? text(body, 'email'))
    if (!known) return { code: 225, response: { _id: '' } }
    return known.provider ? { code: 201 } : refuse('emailHasPassword')
  }),
  'POST /signupFacebook': open(ask => {
    const { world, body } = ask
    const { fbId, providerToken } = need(body, 'fbId', 'providerToken')
    const proof = world.providerTokens.get(providerToken)
    // What the provider says counts, whatever the body claims.
    if (proof?.id !== fbId || proof?.provider !== providers[number(body, 'signintype', [1, 2]) - 1])
      return refuse('providerRefused')
    const known = world.people.find(user => user.fbId === fbId && user.provider === proof.provider)
    if (known) {
      const reply = enter(world, known)
      return { ...reply, response: { ...(reply.response as object), socialStatus: true } }
    }
    const other = withEmail(world, proof.email)
    if (other) return other.provider ? { code: 201 } : refuse('emailHasPassword')
    const [firstName, ...rest] = proof.name.split(' ')
    let username = handle(slug(proof.name).replaceAll('-', '_'))
    while (nameIsTaken(world, username)) username += Math.floor(Math.random() * 10)
    return welcome(ask, {
      firstName,
      lastName: rest.join(' '),
      username,
      fbId,
      provider: proof.provider,
      email: proof.email,
      profilePic: proof.photo,
      dob: (text(body, 'dob') || proof.birthday).replaceAll('/', '-'),
      gender: [1, 2].find(code => code === body.gender) ?? 0,
      isEmailVerify: true,
    })
  }),

  'POST /checkEmail': open(({ world, body }) =>
    withEmail(world, need(body, 'email').email) ? { code: 2001 } : refuse('emailUnknown'),
  ),
  'POST /forgotPassword': open(ask => {
    const { email } = need(ask.body, 'email')
    if (!withEmail(ask.world, email)) refuse('emailUnknown')
    sendPasscode(ask, email)
    return ok({}, ask.say('passcodeSent'))
  }),
  'POST /forgotPasswordNew': open(ask => {
    const { world, body, say } = ask
    const { email, newPassword, passcode } = need(body, 'email', 'newPassword', 'passcode')
    const user = withEmail(world, email) ?? refuse('emailUnknown')
    checkPassword(newPassword, 6)
    // Whoever asks for one before the account is there, or holds an open phone, chooses the number that it goes to.
    if (usePasscode(world, email, passcode).type !== 2) refuse('passcodeWrong')
    return ok(setPassword(ask, user, newPassword), say('passwordSaved'))
  }),
  'POST /checkPassword': ({ me }) => ok({ passwordExists: !!me.password }),
  'POST /addPassword': ask => {
    const { password } = need(ask.body, 'password')
    if (ask.me.password) return ok({ nModified: 0 })
    return ok({ nModified: 1, ...setPassword(ask, ask.me, password) })
  },
  'PUT /changePassword': ask => {
    const { oldPassword, password } = need(ask.body, 'oldPassword', 'password')
    if (ask.me.password !== oldPassword) refuse('passwordWrong')
    return ok(setPassword(ask, ask.me, password), ask.say('passwordSaved'))
  },

  'POST /userVerified': ({ world, me, body }) => {
    const { passcode, captchaToken } = need(body, 'passcode', 'captchaToken')
    if (!world.robotTokens.delete(captchaToken)) refuse('robot')
    const { type } = usePasscode(world, me.email, passcode)
    Object.assign(me, type === 1 ? { isPhoneVerify: true } : { isEmailVerify: true })
    return ok()
  },
  'POST /resendVerifyEmail': open(({ world, body, say }) => {
    const { email } = find(world.people, need(body, 'id').id)
    world.send({ to: email, text: say('confirmAddress') })
    return ok()
  }),
}
