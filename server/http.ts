import { statSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { createServer, request as forward, type IncomingMessage, type ServerResponse } from 'node:http'
import { extname, join, normalize, sep } from 'node:path'
import type { Duplex } from 'node:stream'
import { brotliCompressSync, constants } from 'node:zlib'

/** One request, read and ready. */
export interface Call {
  method: string
  path: string
  query: Record<string, string>
  headers: IncomingMessage['headers']
  /** Parsed when it is JSON or a form, the bytes otherwise. */
  body: any
  /** The address under which the caller reached this server, without a slash at the end. */
  origin: string
  /** Where it listens, whatever the caller says. None for a call that came over no network. */
  port?: number
}

/** What a handler answers: JSON unless `type` says otherwise. */
export interface Answer {
  status?: number
  type?: string
  headers?: Record<string, string>
  body: unknown
}
export type Handler = (call: Call) => Answer | undefined | Promise<Answer | undefined>

const open = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*',
  'Access-Control-Allow-Methods': '*',
}

/** A request that cannot be read. */
class Unreadable extends Error {
  constructor(
    readonly code: number,
    readonly msg: string,
  ) {
    super(msg)
  }
}

const megabyte = 2 ** 20
/** Pictures and videos are uploaded as forms of several parts; everything else is short. */
const largestBody = (type: string) => (type.startsWith('multipart/') ? 110 : 1) * megabyte

const readBody = async (request: IncomingMessage) => {
  const type = request.headers['content-type'] ?? ''
  const chunks: Buffer[] = []
  let size = 0
  // What is too large is heard out all the same, or the sender would not hear the answer.
  for await (const chunk of request) {
    size += chunk.length
    if (size <= largestBody(type)) chunks.push(chunk)
  }
  if (size > largestBody(type)) throw new Unreadable(413, 'This is too large.')
  const bytes = Buffer.concat(chunks)
  if (type.includes('application/x-www-form-urlencoded'))
    return Object.fromEntries(new URLSearchParams(bytes.toString()))
  if (!type.includes('json') && !type.startsWith('text/plain')) return bytes
  try {
    return JSON.parse(bytes.toString() || '{}')
  } catch {
    throw new Unreadable(400, 'The body is not valid JSON.')
  }
}

const badAddress = new Unreadable(400, 'This address is not valid.')
const readCall = async (request: IncomingMessage): Promise<Call> => {
  const origin = `http://${request.headers.host ?? 'localhost'}`
  const address = request.url ?? '/'
  if (!URL.canParse(address, origin)) throw badAddress
  const url = new URL(address, origin)
  return {
    method: request.method ?? 'GET',
    path: url.pathname,
    query: Object.fromEntries(url.searchParams),
    headers: request.headers,
    body: await readBody(request),
    origin,
    port: request.socket.localPort,
  }
}

const compress = (body: string | Buffer) =>
  brotliCompressSync(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } })

/** Texts, scripts and fonts go out compressed, as from any host. Pictures and videos are small already. */
const finish = (
  response: ServerResponse,
  status: number,
  headers: Record<string, string>,
  body: string | Buffer,
  smaller: (body: string | Buffer) => Buffer = compress,
) => {
  const isLong = body.length > 1000 && /^text|^font|json|javascript|svg/.test(headers['Content-Type'])
  if (!isLong || !/\bbr\b/.test(`${response.req.headers['accept-encoding']}`))
    return response.writeHead(status, headers).end(body)
  response.writeHead(status, { ...headers, 'Content-Encoding': 'br', Vary: 'Accept-Encoding' })
  response.end(smaller(body))
}

const send = (
  response: ServerResponse,
  { status = 200, type = 'application/json', headers, body }: Answer,
) => {
  const bytes = type === 'application/json' ? JSON.stringify(body) : (body as string | Buffer)
  finish(response, status, { ...open, 'Content-Type': type, ...headers }, bytes)
}

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.mp4': 'video/mp4',
}

/** Where the app itself comes from: a folder with its web build, or the port of the bundler. */
export type AppSource = { folder: string } | { port: number }

/** The scripts of a build, which never change under their names. */
const scripts = new Map<string, Buffer>()
const compressOnce = (file: string) => (body: string | Buffer) => {
  const smaller = scripts.get(file) ?? compress(body)
  scripts.set(file, smaller)
  return smaller
}

const isFile = (path: string) => !!statSync(path, { throwIfNoEntry: false })?.isFile()

const sendFile = async (response: ServerResponse, folder: string, path: string) => {
  const wanted = normalize(join(folder, decodeURIComponent(path)))
  const isThere = wanted.startsWith(normalize(folder) + sep) && isFile(wanted)
  // Scripts of an older build are gone; any other address is a screen of the app.
  const screen = path.startsWith('/_expo/') ? '' : join(folder, 'index.html')
  const file = isThere ? wanted : screen
  if (!isFile(file))
    return send(response, { status: 404, type: 'text/plain', body: 'The web build does not have this.' })
  const isScript = path.startsWith('/_expo/')
  const headers = {
    'Content-Type': types[extname(file)] ?? 'application/octet-stream',
    'Cache-Control': isScript ? 'max-age=31536000, immutable' : 'no-cache',
  }
  finish(response, 200, headers, await readFile(file), isScript ? compressOnce(file) : compress)
}

/** The bundler answers its own pages alone. What another site's page asks for stays that site's. */
const forBundler = (port: number, { headers }: IncomingMessage) => {
  const isForeign = headers.origin && headers.origin !== `http://${headers.host}`
  return {
    ...headers,
    host: `localhost:${port}`,
    origin: isForeign ? headers.origin : `http://localhost:${port}`,
  }
}

const passOn = (port: number, request: IncomingMessage, response: ServerResponse) => {
  const headers = forBundler(port, request)
  const bundler = forward({ port, path: request.url, method: request.method, headers }, reply => {
    response.writeHead(reply.statusCode ?? 502, reply.headers)
    reply.pipe(response)
  })
  bundler.on('error', () => {
    response.writeHead(503, { 'Content-Type': 'text/plain', 'Retry-After': '2' })
    response.end('The bundler is starting. Load this page again in a moment.')
  })
  request.pipe(bundler)
}

/** Where the chat database's client asks for its tokens; it chooses these paths itself. */
export const chatSignIn = ['/identitytoolkit.googleapis.com/', '/securetoken.googleapis.com/']

/**
 * One port for everything the app talks to. `answer` takes the requests it knows; what it leaves is the app
 * itself.
 */
export const listen = async (
  port: number,
  answer: Handler,
  app: AppSource | undefined,
  upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) => boolean,
) => {
  const served = ['/v2/', '/outside/', '/pictures/', ...chatSignIn]
  const server = createServer(async (request, response) => {
    const path = request.url ?? '/'
    const ours = served.some(start => path.startsWith(start)) || request.method === 'OPTIONS'
    try {
      if (request.method === 'OPTIONS') return send(response, { status: 204, type: 'text/plain', body: '' })
      if (!ours && app && 'port' in app) return passOn(app.port, request, response)
      const reply = ours ? await answer(await readCall(request)) : undefined
      if (reply) return send(response, reply)
      if (!ours && app && 'folder' in app) return await sendFile(response, app.folder, path.split('?')[0])
      send(response, { status: 404, body: { code: 404, msg: 'Not found' } })
    } catch (error) {
      const refusal = error instanceof URIError ? badAddress : error
      if (refusal instanceof Unreadable) {
        const { code, msg } = refusal
        return send(response, { status: code, body: { code, msg } })
      }
      console.error(request.method, path.split('?')[0], error)
      send(response, { status: 500, body: { code: 500, msg: 'Something went wrong on the server.' } })
    }
  })
  // Closing an idle connection would lose what a busy caller is just sending over it.
  server.keepAliveTimeout = 0
  server.on('upgrade', (request, socket, head) => {
    if (upgrade(request, socket, head)) return
    if (!app || !('port' in app)) return socket.destroy()
    forward({ port: app.port, path: request.url, headers: forBundler(app.port, request) })
      .on('upgrade', (reply, other) => {
        const lines = Object.entries(reply.headers).map(([name, value]) => `${name}: ${value}`)
        socket.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('\r\n')}\r\n\r\n`)
        other.pipe(socket).pipe(other)
        other.on('error', () => socket.destroy())
        socket.on('error', () => other.destroy())
      })
      .on('response', () => socket.destroy())
      .on('error', () => socket.destroy())
      .end()
  })
  await new Promise<void>(resolve => server.listen(port, resolve))
  return server
}
