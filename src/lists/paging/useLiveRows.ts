import { useEffect, useState } from 'react'
import { hearActions } from '../../store/heard'
import { postCases } from '../../store/moves/postCases'
import { slice } from '../../store/slice'
import { useAppEvent } from '../../utils/hooks'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    /** Something about a record is new, such as whether the user follows it: for lists outside the store. */
    recordChanged: { id: string | number; changes: object }
  }
}

/** A church of the public directory has an `id`, who reacted to a post a `userId` alone, everything else an `_id`. */
export const idOf = ({ _id, id, userId }: { _id?: string; id?: string | number; userId?: string }) =>
  _id ?? id ?? userId

const heard = slice({ rows: [] as object[] }, () => postCases('rows'))

/** The rows that a screen keeps by itself. They hear what happens to their records elsewhere. */
export const useLiveRows = <Row extends object>(first: Row[] = []) => {
  const state = useState(first)
  const [, setRows] = state
  useAppEvent('recordChanged', ({ id, changes }) =>
    setRows(rows =>
      rows.some(row => idOf(row) === id)
        ? rows.map(row => (idOf(row) === id ? { ...row, ...changes } : row))
        : rows,
    ),
  )
  useEffect(() => hearActions(action => setRows(rows => heard({ rows }, action).rows as Row[])), [])
  return state
}
