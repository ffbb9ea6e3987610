import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs'
import { createServer, request } from 'node:http'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { serve } from './serve'

/** As it stands: `fetch` would tidy the path. */
const get = (port: number, path: string) =>
  new Promise<[number | undefined, string]>(done =>
    request({ port, path }, async reply => {
      let text = ''
      for await (const part of reply) text += part
      done([reply.statusCode, text])
    }).end(),
  )

test('gives the files of the web build, and no others', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'build-'))
  const server = await serve({ app: { folder } })
  const { port } = server
  expect((await get(port, '/'))[0]).toBe(404)

  writeFileSync(join(folder, 'index.html'), 'the app')
  writeFileSync(`${folder}.txt`, 'a secret')
  const outside = `../${folder.split('/').pop()}.txt`
  for (const path of ['/', '/any/screen', `/${outside}`, `/${outside.replace('..', '%2e%2e')}`])
    expect([path, ...(await get(port, path))]).toEqual([path, 200, 'the app'])
  for (const path of ['/_expo/old.js', `/_expo/../${outside}`])
    expect([path, (await get(port, path))[0]]).toEqual([path, 404])
  expect((await get(port, '/%'))[0]).toBe(400)
  await server.close()
})

test('a caller who makes up the address of the server gets an answer, and soon', async () => {
  const server = await serve()
  const { port } = server
  const body = JSON.stringify({ email: `http://${'a'.repeat(40)}`, password: 'x' })
  for (const host of ['(a+)+b', 'a(b'])
    await new Promise<void>(done =>
      request(
        { port, path: '/v2/login', method: 'POST', headers: { host, 'Content-Type': 'application/json' } },
        reply => {
          expect([host, reply.statusCode]).toEqual([host, 200])
          reply.resume().on('end', done)
        },
      ).end(body),
    )
  await server.close()
})

test('texts go out compressed to those who can read that, pictures as they are', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'build-'))
  mkdirSync(join(folder, '_expo'))
  const content = 'amen;'.repeat(1000)
  for (const file of ['_expo/app.js', 'logo.png']) writeFileSync(join(folder, file), content)
  const { address, close } = await serve({ app: { folder } })
  const cases: [path: string, accepted: string, encoding: string | null][] = [
    ['/_expo/app.js', 'gzip, br', 'br'],
    // As it was kept.
    ['/_expo/app.js', 'gzip, br', 'br'],
    ['/_expo/app.js', 'gzip', null],
    ['/logo.png', 'gzip, br', null],
  ]
  for (const [path, accepted, encoding] of cases) {
    const reply = await fetch(address + path, { headers: { 'Accept-Encoding': accepted } })
    expect([path, reply.headers.get('content-encoding'), await reply.text()]).toEqual([
      path,
      encoding,
      content,
    ])
  }
  await close()
})

test('a request that cannot be read is refused with a reason', async () => {
  const { address, close } = await serve()
  const long = JSON.stringify({ email: 'x'.repeat(3e6) })
  const cases: [path: string, body: string | undefined, code: number, msg: string][] = [
    ['/v2/login', '{"email', 400, 'JSON'],
    ['/v2/login', long, 413, 'large'],
    ['/outside/storage/%', undefined, 400, 'address'],
  ]
  for (const [path, body, code, msg] of cases) {
    const headers = { 'Content-Type': 'application/json' }
    const reply = await fetch(address + path, { method: body ? 'POST' : 'GET', headers, body })
    expect([reply.status, await reply.json()]).toEqual([code, { code, msg: expect.stringContaining(msg) }])
  }
  await close()
})

test('the bundler hears which site asks, unless it is the app itself', async () => {
  const bundler = createServer(({ headers }, reply) => reply.end(headers.origin)).listen(0)
  const { port } = bundler.address() as AddressInfo
  const { address, close } = await serve({ app: { port } })
  for (const [Origin, heard] of [
    ['https://other.example', 'https://other.example'],
    [address, `http://localhost:${port}`],
  ])
    expect(await (await fetch(address, { headers: { Origin } })).text()).toBe(heard)
  await close()
  bundler.close()
})
