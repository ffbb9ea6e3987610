import { Strings } from '../localization/Strings'
import { AppSingleToken } from '../session/AppSingleToken'
import type { ServerReply } from '../types'
import { log } from '../utils/log'
import { toast } from '../utils/notices'
import { connectivity } from '../utils/platform/connectivity'
import { device } from '../utils/platform/device'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

/** `result` 1 with the server's reply, whatever its status, or `result` 0 with the error. */
export type NetworkResult =
  { result: 1; resultResponse: ServerReply } | { result: 0; resultResponse: unknown }

const plainHeaders = () => ({ 'Content-Type': 'application/json' })
const basicHeaders = () => ({
  ...plainHeaders(),
  accessToken: AppSingleToken.accessToken ?? '',
  lang: Strings.getLanguage(),
})
const fullHeaders = () => ({ ...basicHeaders(), ...device })

/** The basic headers as they stood when the app was loaded. */
export const commonHeaders = basicHeaders()

const warnWhenOffline = () =>
  connectivity.isReachable().then(
    isReachable => isReachable || toast(Strings.offlineMessage),
    error => log('Connectivity is not known', error),
  )

interface Sending {
  method: Method
  headers: Record<string, string>
  body?: unknown
  /** Tells the user when the device is offline, without holding the request back. */
  probe?: boolean
}

/** The one place that sends to the app's server. Never rejects. */
const send = async (url: string, { method, headers, body, probe }: Sending): Promise<NetworkResult> => {
  const path = url.split('?')[0]
  if (probe) {
    log(`calling network request ${path}`)
    warnWhenOffline()
  }
  try {
    const reply = await fetch(url, {
      method,
      headers,
      body: method === 'GET' || body === undefined ? undefined : JSON.stringify(body),
    })
    return { result: 1, resultResponse: await reply.json() }
  } catch (error) {
    log(`${method} ${path} failed:`, error)
    return { result: 0, resultResponse: error }
  }
}

export const networkWithHeader = (url: string, body: unknown, method: Method) =>
  send(url, { method, headers: fullHeaders(), body })

export const networkWithHeaderWithoutBody = (url: string, method: Method) =>
  send(url, { method, headers: basicHeaders(), probe: true })

export const networkWithHeaderGETMethod = (url: string) =>
  send(url, { method: 'GET', headers: basicHeaders(), probe: true })

export const networkWithoutHeader = (url: string, body: unknown, method: Method) =>
  send(url, { method, headers: plainHeaders(), body, probe: true })

/** As the others, with the reply under `response`. */
export const network = async (url: string, body: unknown, method: Method) => {
  const { result, resultResponse } = await send(url, { method, headers: basicHeaders(), body, probe: true })
  return { result, response: resultResponse }
}

/** A quiet GET with the session's headers, for what the user did not ask for. */
export const getQuietly = (url: string) => send(url, { method: 'GET', headers: basicHeaders() })

/** The raw reply, or an error "Request timed out" when it has not come within `time` milliseconds. */
export const networkWithTimeout = (url: string, options: RequestInit, time: number) =>
  new Promise<Response>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Request timed out')), time)
    fetch(url, options)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer))
  })
