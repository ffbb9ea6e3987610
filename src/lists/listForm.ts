import type { ComponentProps, ReactElement, ReactNode } from 'react'
import type { FootButton } from '../components/FootButton'
import { coordinates } from '../device/position'
import type { Params } from '../navigation/resolve'
import type { ApiKey } from '../network/ApiEndpoints'
import { type Answer, type Request, request, silent } from '../network/request'
import type { AppThunk } from '../store/actions'
import type { RootState } from '../store/reducers'
import type { ServerRecord } from '../types'
import type { AppEvent } from '../utils/AppEventBus'
import type { AppPicture } from '../utils/pictures/pictures'
import type { EntityType } from './cards/EntityListCard'
import type { PageRequest } from './paging/usePagedList'

/** A record that can stand in a list. */
export interface Listed {
  _id: string
  /** Whom it is about, where the row has an id of its own. */
  userId?: string
}

/** What the next rows are asked with. */
export interface Asked<About = Params> extends PageRequest {
  about: About
  /** What the server shall search for, and the tab that is open. */
  search: string
  tab: string
  /** The list on the screen. Of its requests only the newest counts. */
  list: string
}

type Send = () => AppThunk<Promise<Answer>>

/** A button of a row. Without `send` it only tells how things stand. */
export interface RowButton<Row = object> {
  text: string
  isMain?: boolean
  send?: Send
  /** Asked first. */
  question?: string
  /** What a success changes in a row that the store does not keep. `null` takes it out of the list. */
  changes?: Partial<Row> | null
}

/**
 * A list as a row of a table: whom or what it shows, and what can be done there. `Row` is the record that it lists,
 * `About` what its route is opened with, or what `of` makes of that.
 *
 * Its functions are methods, so that lists of different records may stand in one table.
 */
export interface ListForm<Row extends Listed = Listed, About = Params> {
  /** Finds out once, when the screen opens, what the list is about. An empty `id` is asked for nothing. */
  of?(params: Params): About
  title(about: About): string
  /** The bar with the title, where it is not the white one. */
  bar?: 'blue'

  /** Asks for rows, mostly by `rowsFrom`. What the store does not keep, the screen does, by `keep`. */
  load(asked: Asked<About>, keep: (rows: Row[]) => void): AppThunk<Promise<Answer>>
  held?(state: RootState, about: About): Row[]
  /** Comes whole, in one reply. */
  isWhole?: true
  /** Who is blocked stays in it. */
  showsBlocked?: true
  /** After these the rows are asked for anew. */
  reloads?: readonly AppEvent[]

  /** The server searches, from so many characters on. */
  search?: number
  /** The screen searches, in these texts of the rows that it has: from `search` characters on, or else from three. */
  searchIn?(row: Row): (string | undefined)[]
  searchHint?(): string
  /** Opens ready to type, for those who have tapped a search bar. */
  isSearch?: true
  /** Parts of the list, side by side above it: what each is called, by the word that asks for it. The first is open. */
  tabs?(about: About): Record<string, string>
  /** What scrolls above the rows, and above those that a search has found. */
  above?(about: About, searched?: string): ReactElement | null
  /** The button below the list. */
  foot?(about: About): ComponentProps<typeof FootButton>

  /** What an empty list says, and a search that finds nothing. */
  empty?(about: About, searched?: string): string
  emptyPicture?: AppPicture

  /** Whom or what the cards show: people unless told otherwise. */
  entity?: EntityType
  /** Stands in for it where the parameters decide. */
  entityOf?(about: About): EntityType
  /** Stand in for the name on a card, and for what it tells below. */
  name?(row: Row): string | undefined
  details?(row: Row): string
  /** Opens a row, unless its page opens as everywhere. */
  open?(row: Row, about: About): void
  /** A tap on a row leads nowhere. */
  isClosed?: true
  buttons?(row: Row, about: About): RowButton<Row>[]
  /** Other controls at the right of a card. They may ask for the rows anew. */
  controls?(row: Row, reload: () => void): ReactNode
  /** Draws a row that is no card. */
  draw?(row: Row, reload: () => void): ReactElement | null
}

/** A list to tick people or pages in, and what becomes of those who are ticked. */
export interface PickForm<Row extends Listed = Listed, About = Params> extends ListForm<Row, About> {
  button(): string
  /** Those who are ticked from the start. */
  start?(about: About): string[]
  /** Has been asked already. */
  isTaken?(row: Row, about: About): boolean
  /** Rows that stand above those of the server. */
  first?(): Row[]
  /** Stays open below what it has led to. */
  stays?: true
  /** Takes the ticked ones, in the order in which they were ticked. The list closes after a success, unless it `stays`. */
  take(ticked: Row[], about: About): AppThunk<Promise<Answer>> | undefined
}

/** A picture tile: what it shows and does. */
export interface Tile {
  title?: string
  picture?: string
  open?: () => void
  /** Puts a delete button in place of the arrow. */
  remove?: () => void
}

/** A list of picture tiles over a banner. */
export interface TileForm<Row extends Listed = Listed, About = Params>
  extends Omit<ListForm<Row, About>, 'title'> {
  banner: AppPicture
  tile(row: Row, about: About, reload: () => void): Tile
}

/** What most lists are asked with: a page of rows, and how far away they are. */
export const query = <About extends { id?: string }>({ skip, limit, about }: Asked<About>) => ({
  skip,
  limit,
  id: about.id as About['id'],
  coordinates: coordinates(),
})

/**
 * Loads rows that only the screen keeps, from the field of the reply that holds them. Where that may leave out an
 * empty list, a function reads it instead. The last rows of some lists come with code 225: those say `endsWithRows`.
 */
export const rowsFrom =
  <Row, About = Params>(
    endpoint: ApiKey | ((about: About) => ApiKey),
    body: (asked: Asked<About>) => object,
    field: string | ((response: ServerRecord) => Row[]) = 'data',
    { endsWithRows, ...options }: Request & { endsWithRows?: true } = {},
  ) =>
  (asked: Asked<About>, keep: (rows: Row[]) => void): AppThunk<Promise<Answer>> => {
    const rowsOf = (response: ServerRecord) => (typeof field === 'string' ? response[field] : field(response))
    return request(typeof endpoint === 'function' ? endpoint(asked.about) : endpoint, {
      latest: asked.list,
      // The list itself tells of a failure.
      ...silent,
      ...options,
      ...(options.via === 'get' ? { query: body(asked) as Request['query'] } : { body: body(asked) }),
      // What is no list fails here, and then counts as lost.
      ok: ({ response }) => keep([...rowsOf(response)]),
      end: ({ response }) => keep([...((endsWithRows && response && rowsOf(response)) || [])]),
    })
  }

/** Nothing is asked for, and nothing comes. */
export const noMore = async (): Promise<Answer> => ({ outcome: 'end', reply: { code: 225 } })

/** For what comes in one reply, in a list that pages through other things. */
export const whole =
  <Row, About>(load: ReturnType<typeof rowsFrom<Row, About>>): typeof load =>
  (asked, keep) =>
    asked.skip ? noMore : load(asked, keep)
