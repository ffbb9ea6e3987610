import { useEffect, useState } from 'react'
import { changedRows } from '../../records/recordChange'
import { hearActions } from '../../store/heard'
import { postCases } from '../../store/moves/postCases'
import { slice } from '../../store/slice'
import { useAppEvent } from '../../utils/hooks'

const heard = slice({ rows: [] as object[] }, () => postCases('rows'))

/** The rows that a screen keeps by itself. They hear what happens to their records elsewhere. */
export const useLiveRows = <Row extends object>(first: Row[] = [], showsBlocked = false) => {
  const state = useState(first)
  const [, setRows] = state
  useAppEvent('recordChanged', change => setRows(rows => changedRows(rows, change, showsBlocked)))
  useEffect(() => hearActions(action => setRows(rows => heard({ rows }, action).rows as Row[])), [])
  return state
}
