import { hmac } from 'fast-sha256'
import type { UploadConfig } from '../store/slices/loaderReducer'

const algorithm = 'AWS4-HMAC-SHA256'
const bytes = (text: string) => new TextEncoder().encode(text)
const hex = (data: Uint8Array) => Array.from(data, byte => byte.toString(16).padStart(2, '0')).join('')
const sign = (key: Uint8Array, text: string) => hmac(key, bytes(text))

/** The fields that let the cloud storage accept one file under one name for the next minutes. */
export const storageForm = (config: UploadConfig, key: string, type: string, now = new Date()) => {
  const time = now.toISOString().replace(/[-:]|\.\d+/g, '')
  const scope = [time.slice(0, 8), config.region, 's3', 'aws4_request']
  const fields = {
    key,
    acl: config.acl,
    success_action_status: String(config.successActionStatus),
    'Content-Type': type,
    'x-amz-credential': [config.accessKey, ...scope].join('/'),
    'x-amz-algorithm': algorithm,
    'x-amz-date': time,
  }
  const policy = btoa(
    JSON.stringify({
      expiration: new Date(now.getTime() + 10 * 60_000).toISOString(),
      conditions: [
        { bucket: config.bucket },
        ...Object.entries(fields).map(([name, value]) => ({ [name]: value })),
      ],
    }),
  )
  const signingKey = scope.reduce(sign, bytes(`AWS4${config.secretKey}`))
  return { ...fields, policy, 'x-amz-signature': hex(sign(signingKey, policy)) }
}
