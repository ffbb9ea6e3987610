import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { writeFileSync } from 'node:fs'
import { type AddressInfo, createServer } from 'node:net'
import { resolve } from 'node:path'
import { expect } from '@playwright/test'

/**
 * Runs in the page: what begins with a text, is covered by nothing, and has not moved since it was last looked for. The
 * screens below the open one stay in the page.
 */
const inSight = (text: string) => {
  const parts = document.querySelectorAll<HTMLInputElement>('button, input, textarea, [role], [dir]')
  for (const part of parts) {
    if (!(part.ariaLabel || part.placeholder || part.textContent).startsWith(text)) continue
    const { x, y, width, height } = part.getBoundingClientRect()
    if (!part.contains(document.elementFromPoint(x + width / 2, y + height / 2))) continue
    const before = part.dataset.place
    part.dataset.place = `${x} ${y}`
    return part.dataset.place === before && part
  }
}

/** Runs in the page: a driven browser closes its file dialog at once. The field then waits for a file all the same. */
const holdFileFields = () =>
  addEventListener(
    'cancel',
    event => {
      event.stopImmediatePropagation()
      Object.assign(window, { openField: event.target })
    },
    true,
  )

const freePort = async () => {
  const server = createServer().listen()
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  server.close()
  return port
}

/** Starts a browser that Playwright cannot, by its own driver. All drivers understand the same few words. */
export const openBrowser = async (program: string) => {
  const port = await freePort()
  const driver = spawn(program, ['-p', String(port)], { stdio: 'ignore' })
  process.once('exit', () => driver.kill())

  let session = ''
  const ask = async (method: string, path: string, body?: object) => {
    const reply = await fetch(`http://localhost:${port}${session}${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    })
    const { value } = await reply.json()
    if (value?.error) throw new Error(`${value.error}: ${value.message}`)
    return value
  }
  const run = <Found>(script: (text: string) => Found, text = ''): Promise<Found> =>
    ask('POST', '/execute/sync', { script: `return (${script})(...arguments)`, args: [text] })

  const tell = (find: (text: string) => unknown, text: string, what: string, body: object) =>
    expect(async () => {
      const element = await run(find, text)
      expect(element, text).toBeTruthy()
      const [id] = Object.values(element!)
      await ask('POST', `/element/${id}/${what}`, body)
    }).toPass({ intervals: [150], timeout: 60_000 })

  await expect(() => ask('GET', '/status')).toPass({ timeout: 60_000 })
  const { sessionId } = await ask('POST', '/session', { capabilities: {} }).catch(({ message }) => {
    throw new Error(`${message}\nA Mac lets its Safari be driven after "safaridriver --enable".`)
  })
  session = `/session/${sessionId}`
  return {
    run,
    open: async (url: string) => {
      await ask('POST', '/url', { url })
      await run(holdFileFields)
    },
    goBack: () => ask('POST', '/back', {}),
    see: (text: string) =>
      expect.poll(() => run(inSight, text), { message: text, intervals: [150] }).toBeTruthy(),
    press: (name: string) => tell(inSight, name, 'click', {}),
    write: (name: string, text: string) => tell(inSight, name, 'value', { text }),
    giveFile: (path: string) =>
      tell(() => (window as any).openField, 'A file dialog', 'value', { text: resolve(path) }),
    shoot: async (path: string) => writeFileSync(path, await ask('GET', '/screenshot'), 'base64'),
    close: () => ask('DELETE', ''),
  }
}
