import { test as base, expect, type Locator, type Page } from '@playwright/test'
import { serve } from '../server/serve'

export type Server = Awaited<ReturnType<typeof serve>>

/** A browser with the app, and a server with a world of its own that the journey may read and change. */
export const test = base.extend<{ server: Server; noFault: undefined }>({
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of the fixtures from the pattern
  server: async ({}, use) => {
    const server = await serve({ app: { folder: process.env.WEB_BUILD ?? 'dist/web' } })
    await use(server)
    await server.close()
  },
  baseURL: ({ server }, use) => use(server.address),
  noFault: [
    async ({ page, server }, use) => {
      const crashes: string[] = []
      page.on('pageerror', error => crashes.push(error.message))
      // A screen that fails is caught, and told of. A file may get lost.
      page.on('console', message => {
        if (/^A route could not be drawn (?!Loading module)/.test(message.text()))
          crashes.push(message.text())
      })
      await use(undefined)
      // The devices of others would go on beside all later journeys.
      const own = page.context()
      const others = own
        .browser()!
        .contexts()
        .filter(context => context !== own)
      await Promise.all(others.map(context => context.close()))
      expect(crashes).toEqual([])
      expect(server.world.unanswered, 'No handler yet').toEqual([])
    },
    { auto: true },
  ],
})

export { expect }

/** The frame of an open route: the screens below it stay in the page. */
export const screen = (page: Page, key: string) => page.getByTestId(`screen-${key}`)

/** Opens an entry of the landing page's menu. */
export const openMenu = async (page: Page, entry: string) => {
  await screen(page, 'LandingPage').getByRole('button', { name: 'Settings', exact: true }).click()
  await screen(page, 'SettingMenu').getByRole('button', { name: entry, exact: true }).click()
}

/** Presses the button of that name. */
export const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * Keeps what is asked for at an address on its way, until the function that it gives is called. `isIt` tells by its body
 * which request is meant.
 */
export const holdBack = async (page: Page, address: string, isIt = (_body: any) => true) => {
  let letGo = () => {}
  const free = new Promise<void>(done => {
    letGo = done
  })
  await page.route(address, async route => {
    if (isIt(route.request().postDataJSON())) await free
    await route.continue()
  })
  return letGo
}

/** Scrolls on until something shows, however long the list takes to load and draw it. */
export const scrollTo = async (page: Page, wanted: Locator) => {
  await page.mouse.move(195, 500)
  await expect(async () => {
    if (!(await wanted.isVisible())) await page.mouse.wheel(0, 500)
    await expect(wanted).toBeVisible({ timeout: 100 })
  }).toPass({ intervals: [0] })
  await wanted.scrollIntoViewIfNeeded()
}

export const placeOf = async (thing: Locator) => {
  const { x, y } = (await thing.boundingBox())!
  return [Math.round(x), Math.round(y)]
}
/** The same once it has stopped: screens rise, and lists roll on. */
export const placeAtRest = async (thing: Locator) => {
  let before = ''
  const rests = async () => {
    const last = before
    before = String(await placeOf(thing))
    return before === last
  }
  await expect.poll(rests, { intervals: [150] }).toBe(true)
  return placeOf(thing)
}

/** The post that begins with a text. */
export const postWith = ({ world }: Server, text: string) =>
  world.posts.find(({ description }) => description.startsWith(text))!

/** The newest passcode that the server has sent to an address or phone number. */
export const passcodeFor = ({ world }: Server, to: string) =>
  world.outbox.findLast(letter => letter.to === to && letter.code)?.code ?? ''

/** The address under which somebody shared a page or a post. */
export const sharedAddress = async ({ address }: Server, type: string, id: string) => {
  const reply = await fetch(`${address}/outside/links`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ data: { type, id, userId: 'ben' } }),
  })
  return (await reply.json()).url
}
