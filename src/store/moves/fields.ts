import type { ServerRecord } from '../../types'

/** Some fields of a record. */
export const take = (record: ServerRecord, fields: string[]): ServerRecord =>
  Object.fromEntries(fields.map(field => [field, record[field]]))

/** A count that the server may have left out, one or more up or down, never below 0. */
export const plus = (count: unknown, change: number) => Math.max((Number(count) || 0) + change, 0)
