import type { Browser, Page } from '@playwright/test'

/** San Antonio, where most of the community lives. */
const home = { user_loc_lat: '29.42', user_loc_lng: '-98.49' }

/** Opens the app as it opens for a member who signed in on this device before. */
export const startSignedIn = async (
  page: Page,
  { address }: { address: string },
  email = 'maria@pewfold.example',
) => {
  const reply = await fetch(`${address}/v2/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email, password: 'welcome123', loc: [] }),
  })
  const { accessToken, chatPassword, ...member } = (await reply.json()).response
  const { isParishLogin, parishId = '' } = member
  const account = { parishLogin: isParishLogin ? 'T' : 'F', parishId }
  const secrets = { 'secure.accessToken': accessToken, 'secure.chatPassword': chatPassword }
  const entries = Object.entries({ ...member, ...home, ...account, ...secrets }).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ])
  await page.goto(`${address}/favicon.ico`)
  await page.evaluate(held => Object.assign(localStorage, Object.fromEntries(held)), entries)
  await page.goto(address)
  // The opening picture lies over the app for a moment, and would take what is pressed.
  await page.locator('#launch').waitFor({ state: 'detached' })
}

/** Somebody else, or another device, with a browser of its own. */
export const startBeside = async (browser: Browser, server: { address: string }, name: string) => {
  const page = await (await browser.newContext({ baseURL: server.address })).newPage()
  await startSignedIn(page, server, `${name}@pewfold.example`)
  return page
}
