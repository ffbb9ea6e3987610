import { type CDPSession, chromium, type Page } from '@playwright/test'
import { startSignedIn } from '../e2e/startSignedIn'
import { serve } from '../server/serve'
import { chromium as installed } from './browsers'

/**
 * Scrolls through the home feed of the web build in a browser whose processor is slowed down, and tells how
 * smooth that was: frames, rows that came late, long tasks, memory. A bare list goes first, and shows what this
 * browser can do at all. On a machine that is busy with other things, only the work for a post tells something.
 */
const posts = Number(process.env.POSTS ?? 400)
const slowdown = Number(process.env.SLOWDOWN ?? 4)
const folder = process.env.WEB_BUILD ?? 'dist/web'

/** Points a second: reading on, and one hard swipe after the other. */
const speeds = { steady: 1200, fast: 2500 }
const most = { milliseconds: { frame: 20, blank: 250, task: 200 }, growth: 1.5 }

const zero = {
  frames: [] as number[],
  blankFor: 0,
  longestBlank: 0,
  blankArea: 0,
  area: 0,
  longestTask: 0,
  longTasks: 0,
}
type Feed = typeof zero

/**
 * Runs in the page: the least that a list of posts can be, a few rows of a picture and a text that take over each
 * other's place.
 */
const drawBareList = (pictures: string[]) => {
  const height = 480
  document.body.innerHTML = `<div data-testid="screen-Home">
    <div style="height: 100vh; overflow-y: auto"><div style="position: relative; height: ${1000 * height}px">${`<div style="position: absolute; width: 100%; height: ${height}px"><img width="390" height="260"><p></p></div>`.repeat(6)}</div></div>
  </div>`
  const list = document.querySelector('[data-testid] > div') as HTMLElement
  const rows = [...(list.firstElementChild as HTMLElement).children] as HTMLElement[]
  const fill = () => {
    const first = Math.max(0, Math.floor(list.scrollTop / height) - 2)
    for (let place = first; place < first + rows.length; place++) {
      const row = rows[place % rows.length]
      const top = `${place * height}px`
      if (row.style.top === top) continue
      row.style.top = top
      const [picture, text] = row.children as unknown as [HTMLImageElement, HTMLElement]
      picture.src = pictures[place % pictures.length]
      text.textContent = `Post ${place}. ${'The soup is ready, and so are we. '.repeat(3 + (place % 5))}`
    }
  }
  list.onscroll = fill
  fill()
}

/** Runs in the page: notes in every frame how much of the list shows no row, and which tasks take long. */
const watchFeed = (start: Feed) => {
  const views = [...document.querySelectorAll('[data-testid="screen-Home"] *')]
  const styleOf = (view: Element) => getComputedStyle(view)
  const list = views.find(view => styleOf(view).overflowY === 'auto') as Element
  const rows = views.find(
    view =>
      view.childElementCount > 1 && [...view.children].every(row => styleOf(row).position === 'absolute'),
  ) as Element

  const feed = { ...start }
  Object.assign(window, { feed })
  new PerformanceObserver(entries => {
    for (const { duration } of entries.getEntries()) {
      feed.longTasks++
      feed.longestTask = Math.max(feed.longestTask, duration)
    }
  }).observe({ type: 'longtask' })

  let last = performance.now()
  const look = (now: number) => {
    feed.frames.push(now - last)
    const window = list.getBoundingClientRect()
    const content = rows.getBoundingClientRect()
    const [top, bottom] = [Math.max(window.top, content.top), Math.min(window.bottom, content.bottom)]
    const filled = [...rows.children]
      .map(row => row.getBoundingClientRect())
      .reduce((sum, row) => sum + Math.max(0, Math.min(row.bottom, bottom) - Math.max(row.top, top)), 0)
    const blank = Math.max(0, bottom - top - filled)
    feed.area += window.height
    feed.blankArea += blank
    feed.blankFor = blank > 8 ? feed.blankFor + now - last : 0
    feed.longestBlank = Math.max(feed.longestBlank, feed.blankFor)
    last = now
    requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

/** What has been noted since the last call. */
const noted = (page: Page) =>
  page.evaluate(start => {
    const { feed } = window as unknown as { feed: Feed }
    const told = { ...feed }
    Object.assign(feed, start, { frames: [] })
    return told
  }, zero)

const megabytes = async (client: CDPSession) => {
  for (let i = 0; i < 3; i++) await client.send('HeapProfiler.collectGarbage')
  return (await client.send('Runtime.getHeapUsage')).usedSize / 2 ** 20
}

/** For how many milliseconds the page has kept the processor busy, whatever else did. */
const workOf = async (client: CDPSession) => {
  const { metrics } = await client.send('Performance.getMetrics')
  return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value
}

const measure = async () => {
  const server = await serve({ app: { folder }, posts })
  const browser = await chromium.launch({ executablePath: installed() })
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true })
  const page = await context.newPage()
  const client = await context.newCDPSession(page)
  // The script's compiler puts calls of this into functions that the page runs.
  await page.addInitScript('globalThis.__name = run => run')

  await client.send('Performance.enable', { timeDomain: 'threadTicks' })

  let held = 0
  /** Some posts are for others. */
  let all = posts
  page.on('response', async reply => {
    if (!reply.url().endsWith('/feedsList')) return
    const { skip, limit } = reply.request().postDataJSON()
    held = Math.max(held, skip + limit)
    all = (await reply.json()).response.totalRecord ?? all
  })
  const swipe = (speed: number) =>
    client.send('Input.synthesizeScrollGesture', {
      x: 195,
      y: 650,
      yDistance: -speed * 2,
      speed,
      gestureSourceType: 'mouse',
    })
  let before = { held: 0, work: 0 }
  const told = async () => {
    const now = { held, work: await workOf(client) }
    const read = now.held - before.held
    const work = read && Math.round((now.work - before.work) / read)
    before = now
    const { frames, longestBlank, blankArea, area, longestTask, longTasks } = await noted(page)
    frames.sort((one, other) => one - other)
    const frame = (share: number) => Math.round(frames[Math.floor(frames.length * share)])
    return {
      posts: held,
      'half of the frames, ms': frame(0.5),
      '95 % of them, ms': frame(0.95),
      'longest blank, ms': Math.round(longestBlank),
      'blank share, %': Number(((100 * blankArea) / area).toFixed(2)),
      'work for a post, ms': work,
      'longest task, ms': Math.round(longestTask),
      'tasks over 50 ms': longTasks,
      'heap, MB': Number((await megabytes(client)).toFixed(1)),
    }
  }
  const scrollTo = async (wanted: number, speed: number) => {
    for (let swipes = 0; held < Math.min(wanted, all); swipes++) {
      if (swipes > wanted) throw new Error(`The feed stopped at ${held} posts`)
      await swipe(speed)
    }
    return told()
  }
  const slow = (rate: number) => client.send('Emulation.setCPUThrottlingRate', { rate })

  await page.goto(`${server.address}/favicon.ico`)
  await page.evaluate(
    drawBareList,
    server.world.posts
      .map(({ postImage }) => postImage)
      .filter(Boolean)
      .slice(0, 100),
  )
  await page.waitForTimeout(1000)
  await slow(slowdown)
  await page.evaluate(watchFeed, zero)
  for (let swipes = 0; swipes < 10; swipes++) await swipe(speeds.steady)
  const bare = await told()
  await slow(1)

  await startSignedIn(page, server)
  await page.getByTestId('screen-Home').getByText('Comments').first().waitFor()
  await page.waitForTimeout(3000)
  await slow(slowdown)
  await page.evaluate(watchFeed, zero)
  before = { held, work: await workOf(client) }
  const start = await scrollTo(100, speeds.steady)
  const steady = await scrollTo(Math.min(300, posts), speeds.steady)
  const fast = await scrollTo(posts, speeds.fast)
  console.table({
    'a bare list': bare,
    'to 100, steady': start,
    'to 300, steady': steady,
    'to the end, fast': fast,
  })
  await browser.close()
  await server.close()

  const parts = [start, steady, fast]
  const worst = (name: keyof typeof start) => Math.max(...parts.map(part => part[name]))
  const growth = fast['heap, MB'] / start['heap, MB']
  const verdicts = {
    [`No row is blank for more than ${most.milliseconds.blank} ms`]:
      worst('longest blank, ms') <= most.milliseconds.blank,
    [`No task takes more than ${most.milliseconds.task} ms`]:
      worst('longest task, ms') <= most.milliseconds.task,
    [`The heap grows to ${growth.toFixed(2)} times its size, at most ${most.growth}`]: growth <= most.growth,
  }
  for (const [what, isTrue] of Object.entries(verdicts)) console.log(isTrue ? '✓' : '✗', what)
  if (!Object.values(verdicts).every(Boolean)) process.exitCode = 1
}

measure()
