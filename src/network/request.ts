import { Strings } from '../localization/Strings'
import { AppSingleToken } from '../session/AppSingleToken'
import type { AppDispatch, AppThunk } from '../store/actions'
import type { AppAction } from '../store/Payloads'
import type { RootState } from '../store/reducers'
import type { ServerReply } from '../types'
import { log } from '../utils/log'
import { currentNotices, toastError } from '../utils/notices'
import { ApiEndpoints, type ApiKey } from './ApiEndpoints'
import { hearTimes } from './arrivals'
import { showLoadeMore, showLoader } from './loader'
import {
  listFromOutside,
  type Method,
  type NetworkResult,
  network,
  networkWithHeader,
  networkWithHeaderGETMethod,
  networkWithoutHeader,
} from './networkManager'
import { takenOnce } from './once'
import { withQuery } from './query'

/**
 * How a request ended: `ok` 200, `end` 225 (no more rows), `expired` 401, `refused` any other code, `lost`
 * when no usable reply came in time or the server itself has failed, `late` when its reply was dropped: a newer
 * request had overtaken it, or the session has ended since.
 */
export type Outcome = 'ok' | 'end' | 'expired' | 'refused' | 'lost' | 'late'
export interface Answer {
  outcome: Outcome
  /** Empty when none came. */
  reply: ServerReply
}

type Step = AppAction | AppThunk<any>
/** Acts on a reply. What it gives back is dispatched, in order. */
export type Handler = (
  reply: ServerReply,
  dispatch: AppDispatch,
  getState: () => RootState,
  // biome-ignore lint/suspicious/noConfusingVoidType: a handler may end without a word
) => Step | Step[] | undefined | void

const senders = {
  /** The full set of headers. */
  full: networkWithHeader,
  /** GET with the session's headers; warns when the device is offline. */
  get: (url: string, _body: unknown, _method: Method, time?: number) => networkWithHeaderGETMethod(url, time),
  /** With the session's headers, without the device's; warns when the device is offline. */
  basic: async (url: string, body: unknown, method: Method, time?: number) => {
    const { result, response } = await network(url, body, method, time)
    return { result, resultResponse: response } as NetworkResult
  },
  /** Without the session's headers; warns when the device is offline. */
  open: networkWithoutHeader,
  /** An outside service that answers with the bare rows, and hears nothing of the session. */
  outside: (url: string, _body: unknown, _method: Method, time?: number) => listFromOutside(url, time),
}

export interface Request {
  body?: unknown
  query?: Parameters<typeof withQuery>[1]
  method?: Method
  via?: keyof typeof senders
  /** `apisLoading` holds the endpoint while it runs; `none` for requests that no screen waits for. */
  loader?: 'shown' | 'none' | { isLoading: boolean; isLoadMore: boolean }
  /** Marks in the store what the request is about, until the reply is there and before anything acts on it. */
  busy?: (isBusy: boolean) => AppAction
  /** Milliseconds after which the request counts as lost, where the usual time is too long. */
  patience?: number
  /**
   * For what makes something new: sent again after a lost answer, it is taken once all the same. Not for changes, which
   * may be made, unmade and made again.
   */
  once?: boolean
  /**
   * Looks for what was sent when no answer came: it may have arrived all the same. What it finds is the answer. After a
   * refusal, too, where something is to be deleted, which may be gone already.
   */
  find?: AppThunk<Promise<unknown>>
  /** Drops the reply when a newer request for the same thing has started since; the endpoint names it when true. */
  latest?: true | string
  ok?: Handler
  end?: Handler
  /** A refusal unless the caller ends the session with it. */
  expired?: Handler
  /** Shows the server's message, or the network text, unless told otherwise. Also hears why the server failed. */
  refused?: Handler
  /** Shows the network text unless told otherwise. Also hears of a reply that another handler could not use. */
  lost?: Handler
}

/** Tells why the server refuses something. */
export const toastMessage = ({ msg }: Pick<ServerReply, 'msg'>) =>
  toastError(msg || Strings.networkRequestFailed)
export const toastLost = () => {
  // Whoever is offline reads that already.
  if (currentNotices().toast !== Strings.offlineMessage) toastError(Strings.networkRequestFailed)
}
/** For what the user need not hear of. */
export const quietly: Handler = () => {}
/** For requests whose failure tells the user nothing. */
export const silent = { refused: quietly, lost: quietly } satisfies Request

const outcomeOf = (code: number): Outcome =>
  code === 200 ? 'ok' : code === 225 ? 'end' : code === 401 ? 'expired' : 'refused'

const loaderAction = (isShow: boolean, url: string, loader: Request['loader']) =>
  typeof loader === 'object'
    ? showLoadeMore(isShow, isShow && loader.isLoading, isShow && loader.isLoadMore, url)
    : showLoader(isShow, url)

const newest = new Map<string, symbol>()

/**
 * The one road from a feature to the server: a thunk that keeps the loader, sends, acts on the reply and
 * tells its caller how it ended.
 */
export const request =
  (endpoint: ApiKey, options: Request = {}): AppThunk<Promise<Answer>> =>
  async (dispatch, getState) => {
    const url = ApiEndpoints[endpoint]
    const {
      body,
      query = {},
      via = 'full',
      method = via === 'get' ? 'GET' : 'POST',
      loader = 'shown',
    } = options
    if (loader !== 'none') dispatch(loaderAction(true, url, loader))
    if (options.busy) dispatch(options.busy(true))
    const session = AppSingleToken.accessToken
    const thing = options.latest === true ? endpoint : options.latest
    const mine = Symbol(endpoint)
    if (thing) newest.set(thing, mine)
    const sent = options.once && takenOnce(endpoint, body)
    const heard = await senders[via](
      withQuery(url, query),
      sent ? sent.marked : body,
      method,
      options.patience,
    )
    const isRefusal = heard.result && outcomeOf(heard.resultResponse?.code) === 'refused'
    const mayBeDone = !heard.result || (isRefusal && method === 'DELETE')
    const found = mayBeDone && options.find && (await dispatch(options.find))
    const { result, resultResponse } = found
      ? { result: 1, resultResponse: { code: 200, response: found } }
      : heard
    if (loader !== 'none') dispatch(loaderAction(false, url, loader))
    if (options.busy) dispatch(options.busy(false))

    // A reply to an ended session must not reach the one that follows.
    const over = session && session !== AppSingleToken.accessToken
    if (over || (thing && newest.get(thing) !== mine)) return { outcome: 'late', reply: {} as ServerReply }

    const reply = ((result && resultResponse) || {}) as ServerReply
    if (via !== 'outside') hearTimes(reply)
    const { refused = toastMessage, lost = toastLost } = options
    const { ok, end, expired = refused } = options
    const handlers = { ok, end, expired, refused, lost, late: undefined }
    const act = (outcome: Outcome): Outcome => {
      try {
        const steps = [handlers[outcome]?.(reply, dispatch, getState) ?? []].flat()
        for (const step of steps) dispatch(step as AppAction)
        return outcome
      } catch (error) {
        log(`The reply of ${endpoint} could not be used`, error)
        return outcome === 'lost' ? outcome : act('lost')
      }
    }
    const told = act(result ? outcomeOf(reply.code) : 'lost')
    // What the server has failed at once may work the next time, and without a code nobody knows what it did.
    const isUnsure = !reply.code || Math.floor(reply.code / 100) === 5
    const outcome = told === 'refused' && isUnsure ? 'lost' : told
    if (sent && outcome !== 'lost') sent.heard()
    return { outcome, reply }
  }
