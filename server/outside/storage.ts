import { createHmac } from 'node:crypto'
import { type Form, readForm } from '../files'
import type { Answer } from '../http'
import { sendBytes } from '../sendBytes'
import type { World } from '../world'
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

const largestFile = 100 * 2 ** 20

const refuse = (status: number, code: string): Answer => ({
  status,
  type: 'application/xml',
  body: html`<Error><Code>${code}</Code></Error>`.text,
})

const sign = (key: string | Buffer, text: string) => createHmac('sha256', key).update(text).digest()

/**
 * Keeps pictures and videos. A file comes as a form: `key` (the name it is stored under), `Content-Type`, `policy`
 * (base64 of what is allowed until when), `x-amz-credential` (access key/date/region/service/aws4_request),
 * `x-amz-signature` (of the policy) and, as the last, `file`. The answer is 201 with the location.
 */
export const storage = ({ files }: World): Party => {
  const isSigned = (form: Form) => {
    const field = (name: string) => String(form.get(name) ?? '')
    const [keyId, ...scope] = field('x-amz-credential').split('/')
    const key = scope.reduce<string | Buffer>(sign, `AWS4${storageKeys.SECRET_ACCESS_KEY}`)
    const signature = sign(key, field('policy')).toString('hex')
    return keyId === storageKeys.ACCESS_KEY_ID && signature === field('x-amz-signature')
  }

  /** What was signed: until when, and each field as it must be. */
  const isAllowed = (form: Form) => {
    const { expiration, conditions } = JSON.parse(
      Buffer.from(String(form.get('policy')), 'base64').toString(),
    )
    const held: Record<string, unknown> = { ...Object.fromEntries(form), bucket: storageKeys.BUCKET_NAME }
    return (
      Date.parse(expiration) > Date.now() &&
      conditions.flatMap(Object.entries).every(([name, value]: [string, string]) => held[name] === value)
    )
  }
  /** The same file may come again, when the answer got lost. */
  const isTaken = async (key: string, file: Blob) => {
    const held = files.get(key)
    return held && !held.bytes.equals(new Uint8Array(await file.arrayBuffer()))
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
    if (!isSigned(form) || !isAllowed(form)) return refuse(403, 'AccessDenied')
    if (!key || !file || typeof file === 'string') return refuse(400, 'InvalidArgument')
    if (file.size > largestFile) return refuse(400, 'EntityTooLarge')
    if (await isTaken(key, file)) return refuse(412, 'PreconditionFailed')

    const told = String(form.get('Content-Type') ?? file.type)
    const location = origin + (await files.keep(key, told, file))
    return {
      status: 201,
      type: 'application/xml',
      headers: { Location: location },
      body: html`<PostResponse><Location>${location}</Location><Key>${key}</Key></PostResponse>`.text,
    }
  }
}
