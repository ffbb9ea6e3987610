import { type Browser, chromium, type Page } from '@playwright/test'
import { startSignedIn } from '../e2e/startSignedIn'
import { serve } from '../server/serve'
import { chromium as installed } from './browsers'

/**
 * Opens the web build again and again in a browser whose processor is slowed down, each time as on a first
 * visit, and tells when its first picture, the sign-in form and the first post stood. Nothing else may keep the
 * machine busy meanwhile. `SLOWDOWN=1 LINE=1.6` shows it on a good computer at a slow line of so many Mbit/s.
 */
const runs = Number(process.env.RUNS ?? 7)
const slowdown = Number(process.env.SLOWDOWN ?? 4)
const line = Number(process.env.LINE ?? 0)
const folder = process.env.WEB_BUILD ?? 'dist/web'

type Server = Awaited<ReturnType<typeof serve>>

interface Start {
  sign: string
  open: (page: Page, server: Server) => Promise<unknown>
}
const starts: Record<string, Start> = {
  'sign-in form': {
    sign: '[data-testid=screen-SignIn] input',
    open: (page, { address }) => page.goto(address),
  },
  'first post': { sign: '[data-testid^=post-]', open: startSignedIn },
}

/** Runs in the page: notes when something can first be seen, with nothing over it. */
const watchFor = (selector: string) => {
  const look = () => {
    const found = document.querySelector(selector)
    const { left, top, width } = found?.getBoundingClientRect() ?? { left: 0, top: 0, width: 0 }
    const isSeen = found?.contains(document.elementFromPoint(left + width / 2, top + 10))
    if (isSeen) console.log(`Seen after ${performance.now()}`)
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

const time = async (browser: Browser, server: Server, { sign, open }: Start) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  const client = await context.newCDPSession(page)
  // The script's compiler puts calls of this into functions that the page runs.
  await page.addInitScript('globalThis.__name = run => run')
  await page.addInitScript(watchFor, sign)
  await client.send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  const pace = { downloadThroughput: (line * 1e6) / 8, uploadThroughput: (line * 1e6) / 8 }
  if (line) await client.send('Network.emulateNetworkConditions', { offline: false, latency: 150, ...pace })
  // The page tells by itself: asking it would keep it busy.
  const seen = page.waitForEvent('console', message => message.text().startsWith('Seen'))
  await open(page, server)
  const awaited = Number((await seen).text().split(' ').pop())
  const picture = await page.evaluate(
    () => performance.getEntriesByName('first-contentful-paint')[0].startTime,
  )
  await context.close()
  return { picture, awaited }
}

const median = (numbers: number[]) =>
  Math.round(numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)])

const measure = async () => {
  const server = await serve({ app: { folder } })
  const browser = await chromium.launch({ executablePath: installed() })
  const medians: Record<string, object> = {}
  for (const [name, start] of Object.entries(starts)) {
    const times = []
    for (let run = 0; run < runs; run++) times.push(await time(browser, server, start))
    const all = times.map(({ awaited }) => Math.round(awaited))
    medians[name] = {
      'first picture, ms': median(times.map(({ picture }) => picture)),
      'in sight, ms': median(all),
      'fastest, slowest': `${Math.min(...all)}, ${Math.max(...all)}`,
    }
  }
  console.table(medians)
  await browser.close()
  await server.close()
}

measure()
