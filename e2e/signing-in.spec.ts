import type { Page } from '@playwright/test'
import { expect, holdBack, openMenu, passcodeFor, press, screen, test } from './journey'
import { startSignedIn } from './startSignedIn'

test.use({ permissions: ['geolocation'], geolocation: { latitude: 29.42, longitude: -98.49 } })

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

const signIn = async (page: Page, email: string, password = 'welcome123') => {
  await field(page, 'Username or Email address').fill(email)
  await field(page, 'Password').fill(password)
  await press(page, 'Sign In')
}

const newMember = {
  'First Name': 'Clara',
  'Last Name': 'Van Der Berg',
  '@UserName': 'Clara Berg!',
  'Email Address': 'clara@example.org',
  'Phone Number': '2015550123',
  Password: 'lamp-and-oil',
  'Confirm Password': 'lamp-and-oil',
}
const phone = '+1 201 555 0123'

const fillSignUp = async (page: Page, values: Partial<typeof newMember> = {}) => {
  const form = screen(page, 'Signup')
  for (const [name, value] of Object.entries({ ...newMember, ...values }))
    await form.getByRole('textbox', { name, exact: true }).fill(value)
  await press(page, 'Date of Birth')
  await page.getByLabel('Date of Birth').last().fill('1990-02-28')
  await press(page, 'Confirm')
  await expect(form.getByRole('textbox', { name: 'Password', exact: true })).toBeFocused()
  await expect(form.getByRole('img', { name: 'Username is available.' })).toBeVisible()
}

test('a new member signs up, proves the phone number and stays signed in', async ({ page, server }) => {
  await page.goto('/')
  await press(page, 'Sign Up')
  await fillSignUp(page)
  // A phone may end the app while its user looks for something: all but the passwords is still there.
  await page.reload()
  const answer = await holdBack(page, '**/checkUserName*')
  await press(page, 'Sign Up')
  await expect(field(page, '@UserName')).toHaveValue('@clara_berg')
  for (const name of ['Password', 'Confirm Password'])
    await screen(page, 'Signup').getByRole('textbox', { name, exact: true }).fill(newMember.Password)
  await press(page, 'Create an account')
  const waits = page.getByText('Currently we are verifing your username. Please wait')
  await expect(waits).toBeVisible()
  answer()
  await expect(waits).toBeHidden()
  await press(page, 'Create an account')

  await expect(page.getByText('we sent to your number')).toBeVisible()
  await page.keyboard.type(passcodeFor(server, phone))
  await press(page, 'Verify')
  await expect(screen(page, 'LocationOptions')).toBeVisible()

  const clara = server.world.people.find(({ email }) => email === 'clara@example.org')
  expect(clara).toMatchObject({ username: '@clara_berg', dob: '02-28-1990', isPhoneVerify: true })

  await press(page, 'CONTINUE')
  await page.reload()
  await expect(screen(page, 'Home')).toBeVisible()
})

test('a sign-up whose answer got lost leaves nobody outside', async ({ page, server }) => {
  await page.goto('/')
  await press(page, 'Sign Up')
  await fillSignUp(page)
  await press(page, 'Create an account')
  await expect(page.getByText('we sent to your number')).toBeVisible()
  let language: string | undefined
  await page.route('**/v2/signup', async route => {
    language = route.request().headers().lang
    await route.fetch()
    await route.abort()
  })
  await page.keyboard.type(passcodeFor(server, phone))
  await press(page, 'Verify')
  await expect(page.getByText('Network request failed')).toBeVisible()
  // The new account speaks it.
  expect(language).toBe('en-US')

  // On a bad line the next try may get lost as well.
  await page.unroute('**/v2/signup')
  await page.route('**/v2/login', route => route.abort(), { times: 1 })
  const lost = page.waitForEvent('requestfailed')
  await press(page, 'Verify')
  await lost
  await screen(page, 'VerifyPhoneNumber').getByRole('button', { name: 'Go Back' }).click()
  await press(page, 'Create an account')
  await expect(screen(page, 'LocationOptions')).toBeVisible()
})

test('what is refused or lost is told clearly, and nothing typed is lost', async ({ page, server }) => {
  const told = (text: string | RegExp) => expect(page.getByText(text)).toBeVisible()
  await page.goto('/')
  await signIn(page, 'maria@pewfold.example', 'wrong')
  await told('The e-mail or username and the password do not match.')
  await expect(field(page, 'Username or Email address')).toHaveValue('maria@pewfold.example')
  await page.context().setOffline(true)
  await press(page, 'Sign In')
  await told(/You are offline|Network request failed/)
  await page.context().setOffline(false)

  await press(page, 'Sign Up')
  await fillSignUp(page, { 'Email Address': 'maria@pewfold.example', 'Phone Number': '201555' })
  await press(page, 'Create an account')
  await told('Email already used')
  await expect(field(page, 'Email Address')).toBeFocused()
  // Keyboards put a blank behind an address.
  await field(page, 'Email Address').fill('clara@example.org ')
  await press(page, 'Create an account')
  await told('Please enter a valid phone number')

  // A number that exists may still be somebody else's.
  await field(page, 'Phone Number').fill('2015550199')
  await press(page, 'Create an account')
  await told('we sent to your number')
  await screen(page, 'VerifyPhoneNumber').getByRole('button', { name: 'Go Back' }).click()
  await field(page, 'Phone Number').fill('2015550123')
  await press(page, 'Create an account')

  await told('we sent to your number')
  const right = passcodeFor(server, phone)
  await page.keyboard.type(right === '111111' ? '222222' : '111111')
  await press(page, 'Verify')
  await told('The verification code is not right.')

  server.world.settings.passcodeMinutes = 0
  await press(page, 'Request new code')
  await told('We have sent you a verification code.')
  await expect(screen(page, 'VerifyPhoneNumber').getByRole('textbox')).toHaveValue('')
  await page.keyboard.type('333333')
  await press(page, 'Verify')
  await told('The verification code has expired.')
  expect(server.world.people.some(({ email }) => email === 'clara@example.org')).toBe(false)
})

test('a forgotten password is replaced', async ({ page, server }) => {
  await page.goto('/')
  await press(page, 'Forgot Password')
  await field(page, 'Email address').fill('nobody@example.org')
  await press(page, 'Send')
  await expect(page.getByText('There is no account with this e-mail address.')).toBeVisible()
  await field(page, 'Email address').fill('maria@pewfold.example')
  await press(page, 'Send')
  await expect(screen(page, 'VerifyIdentity')).toBeVisible()
  await press(page, 'Verify Now')
  await expect(page.getByText('we sent to your email')).toBeVisible()
  const right = passcodeFor(server, 'maria@pewfold.example')
  await page.keyboard.type(right === '111111' ? '222222' : '111111')
  await press(page, 'Verify')

  await field(page, 'New password').fill('candle')
  await field(page, 'Confirm new password').fill('candlf')
  await expect(page.getByText('New password and Confirm new password does not match.')).toBeVisible()
  await field(page, 'Confirm new password').fill('candle')
  await press(page, 'Save Changes')
  await expect(page.getByText('The verification code is not right.')).toBeVisible()

  // The code is mended, and the new password is still there.
  await screen(page, 'UserChangePassword').getByRole('button', { name: 'Go Back' }).click()
  await page.getByTestId('code-cell-0').click()
  await page.keyboard.type(right)
  await press(page, 'Verify')
  await press(page, 'Save Changes')
  await expect(page.getByText('Your new password has been saved.')).toBeVisible()

  // The whole way back to the sign-in closes by itself.
  await expect(screen(page, 'ForgotPassword')).toHaveCount(0)
  await signIn(page, 'maria@pewfold.example', 'candle')
  await expect(screen(page, 'SignIn')).toHaveCount(0)
})

test('Google and Facebook accounts sign up and in', async ({ page, server }) => {
  /** Chooses an account on the provider's own page. */
  const choose = async (provider: string, account: string) => {
    const opening = page.waitForEvent('popup')
    await press(page, provider)
    const site = await opening
    await site.getByRole('button', { name: account }).click()
  }
  await page.goto('/')
  await page.evaluate(() => Object.assign(window, { open: () => null }))
  await press(page, 'Google')
  await expect(page.getByText('Your browser has blocked the window.')).toBeVisible()
  await page.reload()
  await choose('Google', 'Cancel')
  await choose('Facebook', 'Peter Novak')
  await expect(page.getByText('Unable to fetch email from your facebook account.')).toBeVisible()
  await choose('Google', server.world.people[0].email)
  await expect(page.getByText('Please sign in with your password.')).toBeVisible()

  await choose('Google', 'Clara Winslow')
  await expect(page.getByText('I am Clara Winslow')).toBeVisible()
  await page.getByLabel('Date of birth').last().fill('1990-02-28')
  await press(page, 'Confirm')
  await press(page, 'SIGN UP')
  await expect(screen(page, 'LocationOptions')).toBeVisible()
  const clara = server.world.people.find(({ name }) => name === 'Clara Winslow')
  expect(clara).toMatchObject({ firstName: 'Clara', lastName: 'Winslow', dob: '02-28-1990', gender: 2 })
})

test('an older account proves its owner, who is a person', async ({ page, server }) => {
  const walter = server.world.people.find(({ _id }) => _id === 'walter')
  await page.goto('/')
  await signIn(page, 'walter@pewfold.example')
  await press(page, 'CONTINUE')
  await press(page, 'Verify Now')
  await expect(page.getByText('we sent to your number')).toBeVisible()
  await page.keyboard.type('999999')
  await press(page, 'Verify')
  const check = page.frameLocator('iframe').getByRole('checkbox')
  await check.click()
  await expect(page.getByText('The verification code is not right.')).toBeVisible()

  await screen(page, 'VerifyOldAccount').getByRole('button', { name: 'Go Back' }).click()
  await page.getByTestId('code-cell-0').click()
  await page.keyboard.type(passcodeFor(server, walter?.phoneNumber ?? ''))
  await press(page, 'Verify')
  await check.click()
  await expect(page.getByText('Verification is completed')).toBeVisible()
  await expect(screen(page, 'Home')).toBeVisible()
  expect(walter?.isPhoneVerify).toBe(true)
  await expect(page.getByText('Verify your account')).toHaveCount(0)
})

test('an older account whose phone number has changed can log out', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'walter@pewfold.example')
  await press(page, 'CONTINUE')
  await press(page, 'Verify Now')
  await expect(page.getByText('we sent to your number')).toBeVisible()
  await press(page, 'Logout')
  await expect(screen(page, 'SignIn')).toBeVisible()
  await expect(screen(page, 'VerifyPhoneNumber')).toHaveCount(0)
})

/** What the app holds in memory: its store, found where the screens are given it. */
const storeOf = (page: Page) =>
  page.evaluate(() => {
    const root = document.getElementById('root') as any
    let part = root[Object.keys(root).find(key => key.startsWith('__reactContainer')) ?? '']
    while (!part.memoizedProps?.store) part = part.child
    return JSON.stringify(part.memoizedProps.store.getState())
  })

test('the end of a session leaves nothing of the member', async ({ page, server }) => {
  const opening = page.waitForEvent('websocket')
  await page.clock.install()
  await page.goto('/')
  await signIn(page, 'maria@pewfold.example')
  const chat = await opening
  await press(page, 'CONTINUE')
  await expect(screen(page, 'Home').getByText('Search')).toBeVisible()
  await expect.poll(() => storeOf(page)).toMatch(/maria/i)

  // The next request for posts tells that the session is over.
  server.world.sessions.clear()
  const chatEnds = chat.waitForEvent('close')
  await screen(page, 'Home').hover()
  await expect(async () => {
    await page.mouse.wheel(0, 5000)
    await expect(screen(page, 'SignIn')).toBeVisible({ timeout: 500 })
  }).toPass()
  await chatEnds
  const left = () =>
    page.evaluate(() => {
      // Who has been asked for the location is remembered on purpose.
      const { user_location_permission_grant, ...others } = localStorage
      return JSON.stringify(others)
    })
  await expect.poll(left).not.toMatch(/maria|secure\.|St\. Brigid/i)
  expect(await storeOf(page)).not.toMatch(/maria|St\. Brigid/i)

  // No timer goes on for the member.
  const asked: string[] = []
  page.on('request', request => asked.push(request.url()))
  await page.clock.runFor(60_000)
  expect(asked).toEqual([])
  await page.reload()
  await expect(screen(page, 'SignIn')).toBeVisible()
})

test('a logout asks about what waits, and closes the other tabs, too', async ({ page, context, server }) => {
  await startSignedIn(page, server)
  const other = await context.newPage()
  await other.goto('/')
  await expect(screen(other, 'Home').getByText('Search')).toBeVisible()
  await page.bringToFront()
  await screen(page, 'Home').getByRole('button', { name: /^Chat/ }).click()
  await screen(page, 'Chat').getByText('Claire Thompson', { exact: true }).click()
  await context.setOffline(true)
  await page.getByLabel('Write a message').fill('It plays hymns now.')
  await press(page, 'Send')
  await screen(page, 'ChatPage').getByRole('button', { name: 'Go Back' }).click()
  await screen(page, 'Chat').getByRole('button', { name: 'Go Back' }).click()

  await openMenu(page, 'Logout')
  await expect(page.getByText('What you have not sent yet will be lost.')).toBeVisible()
  await press(page, 'OK')
  await press(page, 'Log out on this device')
  await expect(screen(page, 'SignIn')).toBeVisible()
  await expect(other.getByText('Could not load data')).toBeVisible()
  await expect(screen(other, 'Home')).toHaveCount(0)
  await context.setOffline(false)
  await expect(screen(other, 'SignIn')).toBeVisible()
  await expect.poll(() => server.world.sessions.size).toBe(0)

  await signIn(page, 'ben@pewfold.example')
  await expect(screen(other, 'SignIn')).toHaveCount(0)
  expect(JSON.stringify(server.world.chat.get())).not.toContain('It plays hymns now.')
})
