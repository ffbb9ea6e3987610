import type { ReactNode } from 'react'
import type { ApiKey } from '../network/ApiEndpoints'
import { type Answer, type Request, request, silent } from '../network/request'
import type { PageKind } from '../records/pageKinds'
import type { AppThunk } from '../store/actions'
import type { RootState } from '../store/reducers'
import type { ServerRecord } from '../types'
import type { AppEvent } from '../utils/AppEventBus'
import { coordinates } from '../utils/device/position'
import type { EntityType } from './EntityListCard'
import type { PageRequest } from './usePagedList'

/** What a list is about, as it was when its screen opened: another page may be open by now. */
export interface About {
  /** The page whose list it is, and its record where the app had it. */
  id: string
  page: ServerRecord | null
  params: ServerRecord
}

export interface Asked extends PageRequest {
  search: string
  about: About
}

type Send = () => AppThunk<Promise<Answer>>

/** A button of a row. Without `send` it only tells how things stand. */
export interface RowButton {
  text: string
  isMain?: boolean
  send?: Send
  /** Asked first. */
  question?: string
  /** What a success changes in a row that the store does not keep. */
  changes?: ServerRecord
}

/** One of the searchable lists of people and pages around a page. */
export interface ListForm {
  /** The kind of page that it belongs to, when it belongs to one. */
  of?: PageKind
  title: (about: About) => string
  entity: EntityType | ((about: About) => EntityType)
  /** Asks for rows. What the store does not keep, the screen does, by `keep`. */
  load: (asked: Asked, keep: (rows: ServerRecord[]) => void) => AppThunk<Promise<Answer>>
  held?: (state: RootState, about: About) => ServerRecord[]
  /** Comes whole, in one reply. */
  isWhole?: true
  /**
   * The server searches, from so many characters on; or the screen, in these fields of the rows that it has.
   * Without it there is no field to search by.
   */
  search?: number | readonly string[]
  searchHint?: () => string
  /** What an empty list says. */
  empty: (about: About) => string
  /** Stands in for what the cards tell. */
  details?: (row: ServerRecord) => string
  /** Opens a row, unless its page opens as everywhere. `null` for rows that lead nowhere. */
  open?: ((row: ServerRecord, about: About) => void) | null
  buttons?: (row: ServerRecord, about: About) => RowButton[]
  /** Other controls of a row. They may ask for the rows anew. */
  controls?: (row: ServerRecord, reload: () => void) => ReactNode
  /** After these the rows are asked for anew. */
  reloads?: readonly AppEvent[]
}

/** What every list is asked with. */
export const query = ({ skip, limit, about }: Asked) => ({
  skip,
  limit,
  id: about.id,
  coordinates: coordinates(),
})

/** Loads rows that only the screen keeps. */
export const own =
  (
    endpoint: ApiKey,
    body: (asked: Asked) => object,
    rowsIn = 'data',
    options: Request = silent,
  ): ListForm['load'] =>
  (asked, keep) =>
    request(endpoint, {
      latest: true,
      ...options,
      body: body(asked),
      ok: ({ response }) => keep(response[rowsIn] ?? []),
      end: () => keep([]),
    })
