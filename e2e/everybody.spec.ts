import { expect, holdBack, openMenu, placeAtRest, placeOf, press, screen, scrollTo, test } from './journey'
import { startSignedIn } from './startSignedIn'

test.describe('a visitor whose device speaks Filipino', () => {
  test.use({ locale: 'fil-PH' })
  test('reads the sign-in in that language, and so does a member after logging out', async ({
    page,
    server,
  }) => {
    await page.goto('/')
    const signIn = screen(page, 'SignIn')
    await expect(signIn.getByPlaceholder('Username o email address')).toBeVisible()
    await expect(page.locator('html')).toHaveAttribute('lang', 'fil')

    await startSignedIn(page, server)
    await expect(page.locator('html')).toHaveAttribute('lang', 'en-US')
    await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
    await press(page, 'Logout')
    await press(page, 'OK')
    await expect(signIn.getByPlaceholder('Username o email address')).toBeVisible()
  })
})

test('by keyboard, a new screen starts at its heading, and Back leads to where one was', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
  await screen(page, 'SettingMenu').getByRole('button', { name: 'Settings', exact: true }).press('Enter')
  const settings = screen(page, 'Settings')
  await expect(settings.getByRole('heading', { name: 'Settings' })).toBeFocused()

  const blocked = settings.getByRole('button', { name: 'Blocked Accounts' })
  await blocked.press('Enter')
  await expect(screen(page, 'BlockList').getByRole('heading').first()).toBeFocused()
  await screen(page, 'BlockList').getByRole('button', { name: 'Go Back' }).press('Enter')
  await expect(blocked).toBeFocused()

  const remove = settings.getByRole('button', { name: 'Delete Account' })
  await remove.press('Enter')
  const dialog = page.getByRole('dialog')
  for (let steps = 0; steps < 4; steps++) {
    await page.keyboard.press('Tab')
    await expect(dialog.locator(':focus')).toHaveCount(1)
  }
  await page.keyboard.press('Escape')
  await expect(remove).toBeFocused()
})

test.describe('in the wide window of a computer', () => {
  test.use({ viewport: { width: 1300, height: 850 } })
  test('the app stands in a column, with all that covers it, and the wheel scrolls it from beside', async ({
    page,
    server,
  }) => {
    await startSignedIn(page, server)
    const column = { x: 350, width: 600 }
    expect(await screen(page, 'Home').boundingBox()).toMatchObject(column)
    const bar = page.getByRole('button', { name: /^(POST|Settings)$/ }).or(page.getByRole('tab'))
    const middles = (
      await bar.evaluateAll(places =>
        places.map(place => place.getBoundingClientRect()).map(({ x, width }) => Math.round(x + width / 2)),
      )
    ).sort((one, other) => one - other)
    expect(middles).toEqual([410, 530, 650, 770, 890])
    const post = screen(page, 'Home').getByRole('article').first()
    const [, y] = await placeAtRest(post)
    await page.mouse.move(100, 400)
    await page.mouse.wheel(0, 200)
    await expect.poll(async () => (await placeOf(post))[1]).toBeLessThan(y)
    await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
    await press(page, 'Logout')
    expect(await page.getByRole('dialog').last().boundingBox()).toMatchObject(column)
  })
})

test('by keyboard, what is pressed keeps the focus, and a sheet begins with its first action', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  await press(page, 'Search')
  const search = screen(page, 'Search')
  await search.getByRole('textbox', { name: 'Search' }).fill('liza')
  await search.getByRole('button', { name: 'Add friend Liza Mercado' }).press('Enter')
  await expect(search.getByRole('button', { name: 'Pending Liza Mercado' })).toBeFocused()

  await search.getByText('Liza Mercado').click()
  const profile = screen(page, 'UserProfile')
  await profile.getByRole('tab', { name: 'Photos' }).press('Enter')
  await page.keyboard.press('Tab')
  await expect(profile.getByRole('tab', { name: 'About' })).toBeFocused()

  const menu = profile.getByRole('button', { name: 'More', exact: true })
  // It comes from below, where the page does not follow its focus.
  await page.evaluate(() =>
    document.body.addEventListener('scroll', () => document.body.classList.add('moved')),
  )
  await menu.press('Enter')
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Block' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(menu).toBeFocused()
  await expect(page.locator('body')).not.toHaveClass(/moved/)
})

test('by keyboard, one stays with a film that one starts, and in a list that is still loading', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const bring = await holdBack(page, '**/v2/feedsList')
  const feed = screen(page, 'Home')
  await feed.getByRole('button', { name: 'Play', exact: true }).first().press('Enter')
  const film = feed.getByRole('group', { name: 'video' })
  await expect(film).toBeFocused()
  await page.keyboard.press('Space')
  await expect(film.getByRole('button', { name: 'Play', exact: true })).toBeVisible()

  await feed.getByRole('heading', { name: 'Home' }).focus()
  await page.keyboard.press('End')
  await expect(feed.getByRole('progressbar')).toBeVisible()
  const last = feed.getByRole('article').last().getByRole('button', { name: 'Share' })
  await last.focus()
  await page.keyboard.press('Tab')
  await expect(last).toBeFocused()
  bring()
  await expect(feed.getByRole('progressbar')).toHaveCount(0)
  await page.keyboard.press('Tab')
  await expect(feed.locator('[data-place] :focus')).toHaveCount(1)
})

test('by keyboard, a name leads to its person, and a link at the heading past the feed to the menu', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const landing = screen(page, 'LandingPage')
  await expect(landing.getByRole('article').first()).toBeVisible()
  await landing.getByRole('heading', { name: 'Home' }).focus()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await expect(landing.getByRole('tab', { name: 'Home' })).toBeFocused()

  const name = landing.getByRole('link', { name: 'Maria Santos' }).first()
  await name.press('Enter')
  await expect(screen(page, 'MyProfile').getByRole('heading', { name: 'Profile' })).toBeFocused()
  await page.goBack()
  await expect(name).toBeFocused()
})

test('by keyboard, one comes into a list at what is in sight there', async ({ page, server }) => {
  await startSignedIn(page, server)
  const feed = screen(page, 'Home')
  const first = feed.getByRole('article').first()
  await expect(first).toBeVisible()
  // Rows that have scrolled away stay in the page.
  await scrollTo(page, feed.locator('[data-place="12"]'))
  await page.mouse.wheel(0, -1e6)
  await expect(first).toBeInViewport()
  await page.getByRole('tab', { name: 'Home' }).focus()
  await page.keyboard.press('Shift+Tab')
  await expect(feed.locator('[data-place="0"] :focus')).toHaveCount(1)

  await scrollTo(page, feed.locator('[data-place="9"]'))
  await page.keyboard.press('Tab')
  await expect(feed.locator('[data-place]:not([data-place="0"]) :focus')).toBeInViewport()
})

test('by ear, a field tells what is wrong with it, and what opens has a name', async ({ page, server }) => {
  await startSignedIn(page, server)
  await openMenu(page, 'Edit Profile')
  const form = screen(page, 'ProfileSettings')
  const name = form.getByRole('textbox', { name: 'Name', exact: true })
  await name.fill('')
  await form.getByRole('button', { name: 'SAVE', exact: true }).press('Enter')
  await expect(name).toBeFocused()
  await expect(name).toHaveAttribute('aria-invalid', 'true')
  await expect(name).toHaveAccessibleDescription(/name/i)
  const birthday = page.getByRole('main').getByRole('button', { name: 'Date of Birth' })
  await birthday.click()
  await expect(page.getByRole('dialog', { name: 'Date of Birth' })).toBeVisible()
  // Whoever types on after a click goes on from there.
  await page.keyboard.press('Escape')
  await expect(birthday).toBeFocused()
})

test('by keyboard, one gets out of the feed, back from a menu, and on from what is gone', async ({
  page,
  server,
}) => {
  await startSignedIn(page, server)
  const landing = screen(page, 'LandingPage')
  // The focus stands at the heading above the list.
  const post = landing.getByRole('article').first()
  const [x, y] = await placeAtRest(post)
  await page.keyboard.press('ArrowDown')
  await expect.poll(() => placeOf(post)).toEqual([x, y - 40])

  await landing.getByRole('button', { name: 'All reactions' }).first().focus()
  await page.keyboard.press('PageDown')
  await expect(landing.getByRole('article').nth(1)).toBeFocused()
  await page.keyboard.press('Control+End')
  await expect(landing.getByRole('tab', { name: 'Home' })).toBeFocused()

  const opener = landing.getByRole('button', { name: 'Settings', exact: true })
  await opener.press('Enter')
  const menu = screen(page, 'SettingMenu')
  await expect(menu.getByRole('heading', { name: 'Settings' })).toBeFocused()
  await menu.getByRole('button', { name: 'Logout' }).focus()
  await page.keyboard.press('Tab')
  await expect(landing.locator(':focus')).toHaveCount(0)
  await page.keyboard.press('Escape')
  await expect(opener).toBeFocused()

  await landing.getByRole('tab', { name: 'Notifications' }).press('Space')
  const notices = screen(page, 'Notification')
  await expect(notices.getByRole('heading', { name: 'Notifications' })).toBeFocused()
  await notices.getByRole('button', { name: 'accept Fr. Joseph Kurian' }).press('Enter')
  await expect(notices.getByRole('button', { name: /^Maria Angelica .* friend request/ })).toBeFocused()
})
