import { AppEventBus } from '../utils/AppEventBus'

declare module '../utils/AppEventBus' {
  interface AppEvents {
    /** Something about a record is new, such as whether the user follows it. Every list that holds it hears. */
    recordChanged: RecordChange
  }
}

export interface RecordChange {
  id: string | number
  changes: { blockStatus?: boolean; isGone?: true; [field: string]: unknown }
}

interface Named {
  _id?: string
  id?: string | number
  userId?: string
}

/** Takes what the server has no longer out of every list that holds it. */
export const tellGone = (id: string) => AppEventBus.emit('recordChanged', { id, changes: { isGone: true } })

/** A church of the public directory has an `id`, who reacted to a post a `userId` alone, everything else an `_id`. */
export const idOf = ({ _id, id, userId }: Named) => _id ?? id ?? userId

const isRecord = (row: unknown): row is Named => row instanceof Object

/**
 * Rows after the change. Whoever is blocked or gone is met nowhere any more, neither he nor what he has written, but in
 * a list that shows who is blocked.
 */
export const changedRows = <Row>(rows: Row[], { id, changes }: RecordChange, showsBlocked = false): Row[] => {
  const isIt = (row: Row) => isRecord(row) && idOf(row) === id
  if ((changes.blockStatus || changes.isGone) && !showsBlocked) {
    const isLeft = (row: Row) => !isIt(row) && !(isRecord(row) && row.userId === id)
    return rows.every(isLeft) ? rows : rows.filter(isLeft)
  }
  return rows.some(isIt) ? rows.map(row => (isIt(row) ? { ...row, ...changes } : row)) : rows
}
