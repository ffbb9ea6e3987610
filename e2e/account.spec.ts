import type { Page } from '@playwright/test'
import { expect, openMenu, postWith, press, type Server, screen, test } from './journey'
import { startBeside, startSignedIn } from './startSignedIn'

const maria = ({ world }: Server) => world.people.find(({ _id }) => _id === 'maria')!
const ownPost = (page: Page, server: Server) =>
  screen(page, 'Home').getByTestId(`post-${postWith(server, 'Last night we served')._id}`)

test('a member edits the profile, and every open screen shows the new name and picture', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const before = structuredClone(maria(server))
  await openMenu(page, 'Edit Profile')
  const form = screen(page, 'ProfileSettings')
  const oldPicture = form.locator(`img[src$="${before.profilePic}"]`).first()
  await expect(oldPicture).toBeAttached()
  await form.getByRole('textbox', { name: 'Name', exact: true }).fill('Maria del Carmen')
  await form.getByRole('button', { name: 'Change Profile Photo' }).click()
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Choose from Gallery')
  await (await chooser).setFiles('server/assets/lake.jpg')
  await press(page, 'Done')
  await expect(oldPicture).not.toBeAttached()
  await form.getByRole('radio', { name: 'Male', exact: true }).click()
  const save = form.getByRole('button', { name: 'SAVE', exact: true })
  await expect(save).toBeEnabled()

  await page.route('**/editProfile', route => route.fulfill({ json: { code: 400, msg: 'Not now.' } }))
  await save.click()
  await expect(page.getByText('Not now.')).toBeVisible()
  await page.unroute('**/editProfile')
  await save.click()

  await expect(screen(page, 'SettingMenu').getByText('Maria del Carmen')).toBeVisible()
  await screen(page, 'SettingMenu').getByRole('button', { name: 'Close' }).click()
  await expect(ownPost(page, server).getByRole('link', { name: 'Maria del Carmen' })).toBeVisible()
  const { profilePic, ...after } = maria(server)
  expect(profilePic).not.toBe(before.profilePic)
  await expect(ownPost(page, server).locator(`img[src$="${profilePic}"]`).first()).toBeAttached()
  expect(after).toEqual({
    ...before,
    ...{ name: 'Maria del Carmen', firstName: 'Maria', lastName: 'del Carmen', gender: 1 },
    profilePic: undefined,
  })
})

test('the language changes on every screen, and stays', async ({ page, server }) => {
  await startSignedIn(page, server)
  await openMenu(page, 'Settings')
  await page.getByRole('button', { name: 'Select language' }).click()
  await page.getByRole('radio', { name: 'Spanish' }).click()
  await press(page, 'Save')
  await press(page, 'OK')
  await expect(page.getByText('Idioma cambiado')).toBeVisible()
  const search = screen(page, 'Home').getByText('Buscar')
  await expect(search).toBeVisible()
  expect(maria(server).appLanguage).toBe(2)
  await page.reload()
  await expect(search).toBeVisible()
})

test('a deleted account leaves nothing to whoever uses the device next', async ({ page, server }) => {
  await startSignedIn(page, server)
  await expect(ownPost(page, server)).toBeVisible()
  await openMenu(page, 'Settings')
  await press(page, 'Delete Account')
  await press(page, 'Cancel')
  expect(maria(server)).toBeDefined()
  await press(page, 'Delete Account')
  await press(page, 'OK')
  await expect(screen(page, 'SignIn')).toBeVisible()
  expect(maria(server)).toBeUndefined()
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/maria/i)
  await page.reload()
  await expect(screen(page, 'SignIn')).toBeVisible()
})

test('a setting undoes nothing that was changed on another device, and reveals nothing hidden', async ({
  page,
  server,
}) => {
  const own = { hideAge: true, hideDistance: true, showRelationshipStatus: true, messageNotification: true }
  Object.assign(maria(server), own)
  await startSignedIn(page, server)
  await openMenu(page, 'Settings')
  const elsewhere = {
    name: 'Maria del Carmen',
    username: '@carmen',
    appLanguage: 2,
    eventNotification: false,
  }
  Object.assign(maria(server), elsewhere)
  const shown = page.getByRole('switch', { name: 'Show the group that I manage' })
  const before = await shown.isChecked()
  await shown.click()
  await expect(page.getByText('Settings saved successfully')).toBeVisible()
  expect(maria(server)).toMatchObject({ ...own, ...elsewhere, showGroupProfile: !before })
})

test('a new password locks out a lost device, also from the chat', async ({ page, browser, server }) => {
  const room = (of: Page) => screen(of, 'ChatPage')
  const say = async (of: Page, text: string) => {
    await room(of).getByLabel('Write a message').fill(text)
    await room(of).getByRole('button', { name: 'Send' }).click()
  }
  const talk = async (of: Page, name: string) => {
    await screen(of, 'Home').getByRole('button', { name: /^Chat/ }).click()
    await screen(of, 'Chat').getByText(name, { exact: true }).click()
  }
  const [lost, claire] = [
    await startBeside(browser, server, 'maria'),
    await startBeside(browser, server, 'claire'),
  ]
  await talk(lost, 'Claire Thompson')
  await talk(claire, 'Maria Santos')
  await startSignedIn(page, server)
  await talk(page, 'Claire Thompson')
  await say(page, 'It plays hymns now.')
  await expect(room(lost).getByText('It plays hymns now.')).toBeVisible()
  await room(page).getByRole('button', { name: 'Go Back' }).click()
  await screen(page, 'Chat').getByRole('button', { name: 'Go Back' }).click()

  await openMenu(page, 'Settings')
  await press(page, 'Change Password')
  for (const [name, text] of [
    ['Current password', 'welcome123'],
    ['New password', 'candle'],
    ['Confirm new password', 'candle'],
  ])
    await page.getByRole('textbox', { name, exact: true }).fill(text)
  await page.keyboard.press('Enter')
  await screen(page, 'Settings').getByRole('button', { name: 'Go Back' }).click()
  await screen(page, 'SettingMenu').getByRole('button', { name: 'Close' }).click()

  await talk(page, 'Claire Thompson')
  await say(page, 'In which key?')
  await expect(room(claire).getByText('In which key?')).toBeVisible()
  await say(claire, 'Soup major.')
  await expect(room(page).getByText('Soup major.')).toBeVisible()
  await say(lost, 'Send me your key.')
  await expect(room(lost).getByRole('button', { name: 'Try Again' })).toBeVisible()
  await expect(room(lost).getByText('Soup major.')).toHaveCount(0)
  await expect(room(claire).getByText('Send me your key.')).toHaveCount(0)
})
