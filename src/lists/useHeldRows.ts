import { useState } from 'react'
import type { ServerRecord } from '../types'
import { useAppEvent } from '../utils/hooks'

declare module '../utils/AppEventBus' {
  interface AppEvents {
    /** Something about a record is new, such as whether the user follows it: for lists outside the store. */
    recordChanged: { id: string | number; changes: ServerRecord }
  }
}

export const idOf = (record: ServerRecord): string | number => record._id ?? record.id

/** The rows that a screen keeps by itself. They hear what happens to their records elsewhere. */
export const useHeldRows = <Row extends ServerRecord = ServerRecord>() => {
  const state = useState<Row[]>([])
  useAppEvent('recordChanged', ({ id, changes }) =>
    state[1](rows =>
      rows.some(row => idOf(row) === id)
        ? rows.map(row => (idOf(row) === id ? { ...row, ...changes } : row))
        : rows,
    ),
  )
  return state
}
