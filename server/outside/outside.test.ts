import { createHash } from 'node:crypto'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { storageForm } from '../../src/device/storageForm'
import type { Call } from '../http'
import { serve } from '../serve'
import { reader } from './reader'
import { storageKeys } from './storage'

let server: Awaited<ReturnType<typeof serve>>
beforeEach(async () => {
  server = await serve()
})
afterEach(() => server.close())

const call = (path: string, options?: RequestInit) =>
  fetch(`${server.address}/outside/${path}`, { redirect: 'manual', ...options })
const json = async (path: string, options?: RequestInit) => (await call(path, options)).json()
const form = (values: Record<string, string>) => ({ method: 'POST', body: new URLSearchParams(values) })

/** Chooses an account on a sign-in page and gives the address that it leads back to. */
const choose = async (site: string, account: string, query: Record<string, string>) => {
  const asked = { redirect_uri: 'https://app.example/back', response_type: 'token', state: 's&1', ...query }
  return (await call(`${site}/authorize?${new URLSearchParams(asked)}`, form({ account }))).headers.get(
    'location',
  )
}

test('a provider’s token proves one account, at that provider only', async () => {
  const address = await choose('facebook', 'facebook-100', {})
  const [back, told] = address?.split('#') ?? []
  const { access_token, state } = Object.fromEntries(new URLSearchParams(told))
  expect([back, state]).toEqual(['https://app.example/back', 's&1'])
  expect(server.world.providerTokens.get(access_token)).toMatchObject({
    provider: 'facebook',
    id: 'facebook-100',
  })
  const fields = 'email, last_name, picture.type(large)'
  expect(await json(`facebook/me?${new URLSearchParams({ access_token, fields })}`)).toEqual({
    id: 'facebook-100',
    email: 'ruben.castellanos@mail.example',
    last_name: 'Castellanos',
    picture: { data: { url: `${server.address}/pictures/faces/ruben-castellanos.png` } },
  })
  expect((await call(`google/me?access_token=${access_token}`)).status).toBe(401)

  const { data: pages } = await json(`facebook/me/accounts?access_token=${access_token}`)
  const write = (token: string) =>
    call(`facebook/${pages[0].id}/feed?message=Hello&access_token=${token}`, { method: 'POST' })
  expect((await write(pages[0].access_token)).status).toBe(200)
  expect((await write(pages[1].access_token)).status).toBe(403)

  expect(await choose('google', 'nobody', {})).toBe(
    'https://app.example/back#error=access_denied&state=s%261',
  )
  expect(await choose('google', 'google-100', { redirect_uri: 'javascript:alert(1)//' })).toBeNull()
})

test('a phone gets its token for a code, once, with the secret it began with', async () => {
  const secret = 'what the phone keeps to itself'
  const redirect_uri = 'com.pewfold.app:/signed-in'
  const code_challenge = createHash('sha256').update(secret).digest('base64url')
  const getCode = async () => {
    const address = await choose('google', 'google-101', {
      redirect_uri,
      response_type: 'code',
      code_challenge,
    })
    return new URL(address ?? '').searchParams.get('code') ?? ''
  }
  const change = (code: string, code_verifier: string) =>
    json('google/token', form({ code, code_verifier, redirect_uri }))
  expect(await change(await getCode(), 'a guess')).toMatchObject({ error: 'invalid_grant' })
  const code = await getCode()
  const { access_token } = await change(code, secret)
  const me = await json('google/me', { headers: { Authorization: `Bearer ${access_token}` } })
  expect(me).toMatchObject({ name: 'Tomás Herrera Vidal', birthday: '04/17/1988' })
  expect(await change(code, secret)).toMatchObject({ error: 'invalid_grant' })
})

test('a video that a member sends plays from the storage', async () => {
  const login = { email: 'maria@pewfold.example', password: 'welcome123' }
  const send = async (path: string, body: BodyInit, accessToken = '') => {
    const headers = { accessToken, ...(typeof body === 'string' && { 'Content-Type': 'application/json' }) }
    return (await fetch(`${server.address}/v2/${path}`, { method: 'POST', headers, body })).json()
  }
  const { accessToken } = (await send('login', JSON.stringify(login))).response
  const film = new FormData()
  film.append('img', new Blob(['a film']), 'a.mov')
  const { response } = await send('uploadVideoOnS3', film, accessToken)
  expect(await (await fetch(response.url)).text()).toBe('a film')
  expect(await send('uploadVideoOnS3', new FormData(), accessToken)).toMatchObject({ code: 400 })
})

test('the reader gives the app the text of a page, and of nothing else', async () => {
  const read = (url: string, headers = {}) => call(`reader?${new URLSearchParams({ url })}`, { headers })
  const garden = '/outside/site/news/garden'
  expect(await (await read(server.address + garden)).json()).toEqual({
    contentType: 'text/html; charset=utf-8',
    text: expect.stringMatching('parish garden'),
  })
  const lake = await read(`${server.address}/outside/storage/samples/lake.jpg`)
  expect(await lake.json()).toMatchObject({ text: '' })
  for (const headers of [{ Origin: 'http://a.example' }, { 'Sec-Fetch-Site': 'cross-site' }])
    expect((await read(server.address + garden, headers)).status).toBe(403)
})

test('the reader goes nowhere inside the network', async () => {
  const secrets = createServer((_, reply) =>
    reply.writeHead(200, { 'Content-Type': 'text/plain' }).end('a secret'),
  ).listen(0)
  const { port } = secrets.address() as AddressInfo
  const there = `http://localhost:${port}/outside/`
  const leading = createServer((_, reply) => reply.writeHead(302, { Location: there }).end()).listen(0)
  const own = (leading.address() as AddressInfo).port
  const origin = `http://localhost:${own}`
  const read = (url: string, host = origin) =>
    reader({ query: { url }, headers: {}, origin: host, port: own } as unknown as Call, '')
  for (const url of [
    'file:///etc/passwd',
    there,
    `http://127.0.0.1:${port}`,
    `http://[::1]:${port}`,
    `http://[::ffff:127.0.0.1]:${port}`,
    `http://2130706433:${port}`,
    `http://[64:ff9b::7f00:1]:${port}`,
    'http://169.254.169.254/',
    `${origin}/outside/leads/there`,
  ])
    expect([url, await read(url)]).toEqual([url, expect.objectContaining({ status: 400 })])
  // Whoever asks also chooses the name under which this server is asked.
  const named = new URL(there).origin
  expect(await read(`${there}../admin`, named)).toMatchObject({ status: 400 })
  expect(JSON.stringify(await read(there, named))).not.toMatch('a secret')
  secrets.close()
  leading.close()
})

test('the storage takes what the app has signed, and gives it back whole or in part', async () => {
  const { ACCESS_KEY_ID: accessKey, SECRET_ACCESS_KEY: secretKey, BUCKET_NAME: bucket } = storageKeys
  const upload = ({ key = 'a b.jpg', type = 'image/jpg', text = '0123456789', at = Date.now(), ...more }) => {
    const body = new FormData()
    const config = { ...storageKeys, accessKey, secretKey, bucket, successActionStatus: 201, ...more }
    const fields = { ...storageForm(config, `uploads/${key}`, type, new Date(at)), ...more }
    for (const [name, value] of Object.entries(fields)) body.append(name, value)
    body.append('file', new Blob([text]))
    return call('storage', { method: 'POST', body })
  }
  const { status, headers } = await upload({})
  expect([status, headers.get('location')]).toEqual([
    201,
    `${server.address}/outside/storage/uploads/a%20b.jpg`,
  ])
  for (const [what, refusal] of [
    [{ secretKey: 'a guess' }, 403],
    [{ at: Date.now() - 11 * 60_000 }, 403],
    [{ 'Content-Type': 'video/mov' }, 403],
    // Somebody else's file stays; one's own may come again.
    [{ text: 'another' }, 412],
    [{}, 201],
  ] as const)
    expect([what, (await upload(what)).status]).toEqual([what, refusal])
  const part = await call('storage/uploads/a%20b.jpg', { headers: { Range: 'bytes=3-5' } })
  expect([part.status, part.headers.get('content-type'), await part.text()]).toEqual([
    206,
    'image/jpg',
    '345',
  ])

  // Nothing of it runs as a page.
  for (const [type, given] of [
    ['text/html', 'application/octet-stream'],
    ['image/SVG+xml', 'application/octet-stream'],
    ['image/png, text/html', 'image/png'],
  ]) {
    const key = `${type.length}.jpg`
    await upload({ key, type })
    const page = await call(`storage/uploads/${key}`)
    expect([type, page.headers.get('content-type'), await page.text()]).toEqual([type, given, '0123456789'])
  }
})

test('a link leads into the app and brings its data along', async () => {
  const content = {
    title: 'Media Share!',
    description: 'Songs',
    imageUrl: '',
    data: { type: 'media', id: '7' },
  }
  const headers = { 'Content-Type': 'application/json' }
  const { url } = await json('links', { method: 'POST', headers, body: JSON.stringify(content) })
  const path = url.replace(`${server.address}/outside/`, '')
  expect((await call(path)).headers.get('location')).toBe(`/?link=${path.split('/')[1]}`)
  expect(await json(`${path}/data`)).toMatchObject({ type: 'media', id: '7', title: 'Media Share!' })
  expect((await call('links/unknown/data')).status).toBe(404)
})

test('the directory of churches pages to its end and begins nearby', async () => {
  const ids: string[] = []
  for (let pg = 1, page = []; pg === 1 || page.length === 30; pg++) {
    page = await json(`masstimes/Churchs/?lat=53&long=-9&pg=${pg}&SearchQueryTerm=`)
    if (pg === 1) expect(page[0].church_address_city_name).toBe('Galway')
    ids.push(...page.map(({ id }: { id: string }) => id))
  }
  expect(ids.length).toBeGreaterThan(60)
  expect(new Set(ids).size).toBe(ids.length)
})

const findPlaces = async (input: string) => {
  const { suggestions = [] } = await (
    await call('maps/v1/places:autocomplete?key=k', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ input }),
    })
  ).json()
  return suggestions.map((one: any) => one.placePrediction)
}
const placeDetails = (id: string) => json(`maps/v1/places/${id}?key=k&fields=addressComponents,location`)

test('places are found by the beginnings of their words, accents or not', async () => {
  expect((await findPlaces('bogota'))[0].text.text).toBe('Bogotá, Colombia')
  expect(await findPlaces('12 Example Road, Springfield')).toEqual([])
  const [{ placeId }] = await findPlaces('church san ant')
  expect((await placeDetails(placeId)).addressComponents.at(-1)).toEqual({
    longText: 'United States',
    shortText: 'US',
    types: ['country'],
  })
})

test('a place on the map is the street that is drawn there', async () => {
  const look = (latlng: string) => json(`maps/maps/api/geocode/json?key=k&latlng=${latlng}`)
  const [{ placeId }] = await findPlaces('bridge street san antonio')
  const { latitude, longitude } = (await placeDetails(placeId)).location
  const { results } = await look(`${latitude},${longitude}`)
  expect(results[0].formatted_address).toMatch(/^\d+ Bridge Street, San Antonio, Texas/)
  expect(await look('here')).toMatchObject({ status: 'ZERO_RESULTS' })

  const tile = await call('maps/tiles/16/14838/27157.png')
  expect([tile.headers.get('content-type'), (await tile.arrayBuffer()).byteLength > 5000]).toEqual([
    'image/png',
    true,
  ])
  expect((await call('maps/tiles/2/4/0.png')).status).toBe(404)
})

test('what members write never becomes markup of a page', async () => {
  const { group } = server.world
  group[0].groupName = '<script>alert(1)</script>'
  group[0].groupBanner = '" onerror="alert(1)'
  const text = await (await call(`site/${group[0]._id}`)).text()
  expect(text).toContain('&lt;script&gt;alert(1)&lt;/script&gt;')
  expect(text).not.toMatch(/<script|" onerror/)
})
