import { Strings } from '../localization/Strings'
import { connectivity } from '../platform/connectivity'
import { device } from '../platform/device'
import { AppSingleToken } from '../session/AppSingleToken'
import type { ServerReply } from '../types'
import { log } from '../utils/log'
import { toastError } from '../utils/notices'
import { readReply, withoutHoles } from './readReply'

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
    isReachable => isReachable || toastError(Strings.offlineMessage),
    error => log('Connectivity is not known', error),
  )

/** How long an answer may take, in milliseconds: one that takes longer counts as lost. */
const patience = 30_000

/** Ends as the work does, or fails when that takes longer than `time`. */
export const within = <Result>(time: number, work: (signal: AbortSignal) => Promise<Result>) =>
  new Promise<Result>((resolve, reject) => {
    const limit = new AbortController()
    const timer = setTimeout(() => {
      reject(new Error('Request timed out'))
      limit.abort()
    }, time)
    work(limit.signal)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer))
  })

interface Sending {
  method: Method
  headers: Record<string, string>
  body?: unknown
  time?: number
  /** Tells the user when the device is offline, without holding the request back. */
  probe?: boolean
}

/** The one place that sends to the app's server. Never rejects. */
const send = async (
  url: string,
  { method, headers, body, time = patience, probe }: Sending,
): Promise<NetworkResult> => {
  const path = url.split('?')[0]
  if (probe) {
    log(`calling network request ${path}`)
    warnWhenOffline()
  }
  try {
    const isForm = body instanceof FormData
    const sent = isForm ? body : method === 'GET' || body === undefined ? undefined : JSON.stringify(body)
    // A form names its type by itself, with the line that parts its fields.
    const { 'Content-Type': _type, ...ofForm } = headers
    const resultResponse = await within(time, async signal =>
      readReply(await fetch(url, { method, headers: isForm ? ofForm : headers, body: sent, signal })),
    )
    return { result: 1, resultResponse }
  } catch (error) {
    log(`${method} ${path} failed:`, error)
    return { result: 0, resultResponse: error }
  }
}

export const networkWithHeader = (url: string, body: unknown, method: Method, time?: number) =>
  send(url, { method, headers: fullHeaders(), body, time })

export const networkWithHeaderWithoutBody = (url: string, method: Method) =>
  send(url, { method, headers: basicHeaders(), probe: true })

export const networkWithHeaderGETMethod = (url: string, time?: number) =>
  send(url, { method: 'GET', headers: basicHeaders(), time, probe: true })

export const networkWithoutHeader = (url: string, body: unknown, method: Method, time?: number) =>
  send(url, { method, headers: plainHeaders(), body, time, probe: true })

/** As the others, with the reply under `response`. */
export const network = async (url: string, body: unknown, method: Method, time?: number) => {
  const headers = basicHeaders()
  const { result, resultResponse } = await send(url, { method, headers, body, time, probe: true })
  return { result, response: resultResponse }
}

/** For outside services: the raw reply, or an error "Request timed out" when it has not come in time. */
export const networkWithTimeout = (url: string, options: RequestInit = {}, time = patience) =>
  within(time, signal => fetch(url, { ...options, signal }))

/** The rows of an outside service, told as our own server would; 225 where there are none. */
export const listFromOutside = async (url: string, time?: number): Promise<NetworkResult> => {
  try {
    const reply = await networkWithTimeout(url, {}, time)
    const response = withoutHoles(await reply.json())
    if (!reply.ok || !Array.isArray(response)) throw new Error(`No list, status ${reply.status}`)
    return { result: 1, resultResponse: { code: response.length ? 200 : 225, response } as ServerReply }
  } catch (error) {
    log(`GET ${url.split('?')[0]} failed:`, error)
    return { result: 0, resultResponse: error }
  }
}
