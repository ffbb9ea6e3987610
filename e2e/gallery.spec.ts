import type { Page } from '@playwright/test'
import { type Area, areaNames, routesOf } from '../src/features/dev/routes'
import { controlFaults } from './controlFaults'
import { expect, test } from './journey'
import { startSignedIn } from './startSignedIn'

declare global {
  // Not as names of their own: a file of the app that lacks its import would compile.
  interface Window {
    openExample: (key: string) => Promise<void>
    NavigationService: typeof import('../src/navigation/NavigationService').NavigationService
  }
}

/** `ROUTES` names those to look at, or "all": each leaves a picture. */
const { ROUTES, SIZE = '390x844', LOCALE = 'en', TEXT = '100' } = process.env
const pictures = 'test-results/gallery'
const [width, height] = SIZE.split('x').map(Number)
const language = ['en', 'es', 'fil'].indexOf(LOCALE) + 1
const wanted = ROUTES && ROUTES !== 'all' ? ROUTES.split(',') : undefined

/** What is longer on its way counts as lost. */
const patience = 60_000

/** Runs in the page, for a moment that lasts longer where the machine is busy. */
const goOn = async () => {
  for (let turns = 0; turns < 10; turns++) await new Promise(done => setTimeout(done, 15))
}

/** Resolves when nothing has been asked for, or come, during a moment; false when that moment does not come. */
const watchRequests = (page: Page) => {
  const open = new Set<unknown>()
  let moves = 0
  page.on('request', request => {
    if (!['fetch', 'xhr', 'image', 'script', 'font'].includes(request.resourceType())) return
    open.add(request)
    moves++
  })
  for (const end of ['requestfinished', 'requestfailed'] as const)
    page.on(end as 'requestfinished', request => {
      if (open.delete(request)) moves++
    })
  return async () => {
    const start = Date.now()
    for (let seen = -1; open.size || moves > seen; ) {
      if (Date.now() - start > patience) return false
      seen = moves
      await page.evaluate(goOn)
    }
    return true
  }
}

const current = (page: Page) => page.evaluate(() => window.NavigationService.current())

/** What is wrong with the screen in front, as far as a machine can see. */
const faultsOf = (page: Page, name: string) =>
  page.evaluate(name => {
    const frame = [...document.querySelectorAll<HTMLElement>(`[data-testid="screen-${name}"]`)].at(-1)
    if (!frame) return ['is not there']
    const isControl = (element: Element) => element.matches('button, input, textarea, a, [role=button]')
    const hasWords = ({ childNodes }: Element) =>
      [...childNodes].some(({ nodeType, nodeValue }) => nodeType === Node.TEXT_NODE && nodeValue?.trim())
    const shown = [...frame.querySelectorAll('*')].filter(
      element => (isControl(element) || hasWords(element)) && element.checkVisibility(),
    )
    const slides = (element: Element | null): boolean =>
      !!element &&
      element !== frame &&
      // What stands on a map moves with it.
      (element.matches('[role=application]') ||
        /auto|scroll/.test(getComputedStyle(element).overflowX) ||
        slides(element.parentElement))
    const cut = shown.filter(element => {
      const { left, right, width } = element.getBoundingClientRect()
      // What lies wholly beside the window is another page of tabs.
      const isCut = (right > innerWidth + 1 && left < innerWidth) || (left < -1 && right > 0)
      return width > 0 && isCut && !slides(element)
    })
    return [
      ...(!shown.length ? ['is blank'] : []),
      // Readers would hear all of it, or nothing.
      ...(document.activeElement === frame ? ['does not begin with a heading'] : []),
      ...[...frame.querySelectorAll('[role=alert]')].map(({ textContent }) => `says: ${textContent}`),
      ...cut
        .slice(0, 2)
        .map(element => `is wider than the window: ${element.textContent || element.outerHTML}`),
    ]
  }, name)

const shares = (area: Area) => {
  const routes = routesOf(area).filter(({ key }) => !wanted || wanted.includes(key))
  const share = 16
  return Array.from({ length: Math.ceil(routes.length / share) }, (_, i) =>
    routes.slice(i * share, (i + 1) * share),
  )
}

test.use({
  viewport: { width, height },
  deviceScaleFactor: ROUTES ? 2 : 1,
  contextOptions: { reducedMotion: 'reduce' },
})

for (const area of areaNames)
  for (const routes of shares(area))
    test(`${area}: ${routes[0].key} to ${routes.at(-1)?.key}`, async ({ page, server }) => {
      const faults: string[] = []
      const answered = watchRequests(page)
      // The size of texts that the browser's user has chosen, in percent.
      const browser = await page.context().newCDPSession(page)
      await browser.send('Page.setFontSizes', { fontSizes: { standard: Number(TEXT) * 0.16 } })
      for (const person of server.world.people) person.appLanguage = language
      const start = async () => {
        await startSignedIn(page, server, area === 'parish' ? 'office@st-brigid.example' : undefined)
        // Who signs up has an account before its last step.
        if (area === 'newcomer') await page.evaluate(() => window.NavigationService.startOver('authStack'))
        await answered()
        return current(page)
      }
      const leadsBack = async (to?: string) => {
        // A tab goes to the first one before.
        for (let steps = 0; steps < 2; steps++) {
          await page.evaluate(() => window.NavigationService.back())
          if ((await current(page))?.key === to) return true
        }
        return false
      }

      let home = await start()
      for (const { key, screen, isOneWay } of routes) {
        await page.evaluate(key => window.openExample(key), key)
        const isAnswered = await answered()
        const opened = await current(page)
        const found = await faultsOf(page, opened?.name ?? '')
        found.push(...(await page.evaluate(controlFaults, opened?.name ?? '')))
        if (ROUTES) {
          const path = `${pictures}/${key}${area === 'member' ? '' : `-${area}`}.png`
          // The card is still on its way.
          await page.waitForTimeout(500)
          await page.screenshot({ path })
        }
        if (!isAnswered) found.push('waits for an answer')
        if (opened?.key === home?.key) {
          if (screen !== home?.name) found.push('does not open')
        } else if (isOneWay || !(await leadsBack(home?.key))) {
          if (!isOneWay) found.push('has no way back')
          home = await start()
        }
        faults.push(...found.map(fault => `${key} ${fault}`))
      }
      expect(faults).toEqual([])
    })
