/** A record of any kind, whose fields nobody checks. Pages, people, posts and the like have a type in `records`. */
export type ServerRecord = Record<string, any>

/** What the server answers on every endpoint. */
export interface ServerReply {
  /** 200 success, 225 no more rows, 401 the session is over, anything else a refusal. */
  code: number
  message?: string
  msg?: string
  response?: any
  data?: any
  totalRecord?: number
}
