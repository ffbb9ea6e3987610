import { createHmac } from 'node:crypto'
import type { Answer } from '../http'
import { sendBytes } from '../sendBytes'
import { html } from './html'
import type { Party } from './party'

/** What members upload with: the server hands these out. */
export const storageKeys = {
  acl: 'public-read',
  keyPrefix: 'uploads/',
  BUCKET_NAME: 'pewfold-local',
  region: 'local',
  ACCESS_KEY_ID: 'local-key',
  SECRET_ACCESS_KEY: 'local-secret',
}

const megabyte = 2 ** 20
const largestFile = 100 * megabyte
const room = 400 * megabyte
/** Anything else could run as a page under the app's own address. */
const media = /^(image\/(?!svg)|video\/|audio\/)/

const refuse = (status: number, code: string): Answer => ({
  status,
  type: 'application/xml',
  body: html`<Error><Code>${code}</Code></Error>`.text,
})

type Form = Map<string, string | Blob>
const readForm = async (type: string, bytes: BodyInit): Promise<Form> => {
  const form: unknown = await new Response(bytes, { headers: { 'Content-Type': type } }).formData()
  return new Map(form as Iterable<[string, string | Blob]>)
}

const sign = (key: string | Buffer, text: string) => createHmac('sha256', key).update(text).digest()

/**
 * Keeps pictures and videos in memory, the newest when there are too many. A file comes as a form: `key` (the
 * name it is stored under), `Content-Type`, `policy` (base64 of what is allowed until when),
 * `x-amz-credential` (access key/date/region/service/aws4_request), `x-amz-signature` (of the policy) and, as
 * the last, `file`. The answer is 201 with the location.
 */
export const storage = (): Party => {
  const files = new Map<string, { type: string; bytes: Buffer }>()

  const isSigned = (form: Form) => {
    const field = (name: string) => String(form.get(name) ?? '')
    const [keyId, ...scope] = field('x-amz-credential').split('/')
    const key = scope.reduce<string | Buffer>(sign, `AWS4${storageKeys.SECRET_ACCESS_KEY}`)
    const signature = sign(key, field('policy')).toString('hex')
    return keyId === storageKeys.ACCESS_KEY_ID && signature === field('x-amz-signature')
  }

  return async (call, path) => {
    const { method, body, headers, origin } = call
    if (method !== 'POST') {
      const file = files.get(decodeURIComponent(path))
      return file ? sendBytes(call, file.type, file.bytes) : undefined
    }
    const type = headers['content-type'] ?? ''
    if (path || !type.startsWith('multipart/form-data')) return refuse(400, 'MalformedPOSTRequest')
    const form = await readForm(type, body)
    const [file, key] = [form.get('file'), String(form.get('key') ?? '')]
    if (!isSigned(form)) return refuse(403, 'AccessDenied')
    if (!key || !file || typeof file === 'string') return refuse(400, 'InvalidArgument')
    if (file.size > largestFile) return refuse(400, 'EntityTooLarge')

    const told = String(form.get('Content-Type') ?? file.type)
    const bytes = Buffer.from(await file.arrayBuffer())
    files.delete(key)
    files.set(key, { type: media.test(told) ? told : 'application/octet-stream', bytes })
    let held = 0
    for (const [name, { bytes }] of [...files].reverse()) {
      held += bytes.length
      if (held > room) files.delete(name)
    }
    const location = `${origin}/outside/storage/${key.split('/').map(encodeURIComponent).join('/')}`
    return {
      status: 201,
      type: 'application/xml',
      headers: { Location: location },
      body: html`<PostResponse><Location>${location}</Location><Key>${key}</Key></PostResponse>`.text,
    }
  }
}
