import type { Answer, Outcome } from '../../network/request'

/** The first page; the same after a pull; the next one; or, quietly, once more all that is held. */
export type Kind = 'first' | 'refresh' | 'more' | 'again'

interface Asked {
  kind: Kind
  /** From which row on, and how many. */
  skip: number
  limit: number
  /** How many rows were held then. */
  held: number
}

/** How far a list has been read. */
interface Place {
  /** Behind the last page. The server may have left out some of its rows. */
  end: number
  /** How many rows were held then, and before the last page that brought any. */
  held: number
  before: number
  /** How many pages in a row have brought no new row. */
  idle: number
}
/** After so many of them there are no further rows. A single one may have been left out whole. */
const mostIdle = 2

/** How a list is getting on. Its rows are kept elsewhere. */
interface PagingState {
  /** What loads the rows. */
  load: unknown
  /** Comes in one reply. */
  isWhole: boolean
  /** Whether it has loaded those that are held. */
  isFilled: boolean
  /** What to ask for as soon as the list is in front. */
  wanted?: { kind: Kind }
  /** What is on its way. */
  asked?: Asked
  /** What has come, until its rows are counted. */
  come?: Asked & { isLast: boolean }
  failure?: { kind: Kind; outcome: Outcome; refusal?: string }
  /** Its rows could not be asked for anew, whatever has become of the next page since. */
  isOld?: boolean
  /** The reader has come to the end during a quiet reload. The list tells so only once. */
  isEndSeen?: boolean
  place: Place
}

type Step =
  | { type: 'start'; load: unknown }
  | { type: 'want'; kind: Kind }
  | { type: 'ask'; asked: Asked }
  | { type: 'answer'; asked: Asked; answer: Answer }
  | { type: 'count'; count: number }

export const start = (load: unknown, isWhole: boolean, held = 0): PagingState => ({
  load,
  isWhole,
  isFilled: held > 0,
  wanted: { kind: 'first' },
  place: { end: held, held, before: 0, idle: 0 },
})

/** Asks for the next page where the reader waits for it. What is wanted already comes first. */
const goOn = (state: PagingState, isMissing = false): PagingState =>
  state.wanted || !(isMissing || state.isEndSeen)
    ? state
    : { ...state, isEndSeen: false, wanted: { kind: 'more' } }

const answered = (state: PagingState, asked: Asked, { outcome, reply }: Answer): PagingState => {
  const isOld = asked.kind === 'more' ? state.isOld : outcome === 'lost'
  const free = { ...state, asked: undefined, isOld }
  return outcome === 'ok' || outcome === 'end'
    ? {
        ...free,
        isFilled: true,
        failure: undefined,
        come: { ...asked, isLast: state.isWhole || outcome === 'end' },
      }
    : goOn({
        ...free,
        failure: { kind: asked.kind, outcome, refusal: outcome === 'refused' ? reply.msg : undefined },
      })
}

/** Behind a page that has come. All that is held may be more than the server gives at once. */
const endOf = ({ kind, skip, limit, held }: Asked, count: number) => {
  if (kind !== 'again') return skip + limit
  return count < held ? count : Math.max(limit, count)
}

/** Finds out how far the page has led that has come, now that so many rows are held. */
const counted = ({ come, ...state }: PagingState, count: number): PagingState => {
  if (!come) return state
  const { kind, skip, held, isLast } = come
  const { before, idle } = kind === 'more' ? state.place : { before: 0, idle: 0 }
  const hasNew = count > (kind === 'more' ? held : 0)
  const end = isLast && !hasNew ? skip : endOf(come, count)
  // Another list may have read on in the same place: what is held already tells nothing.
  const isIdle = !hasNew && end > count
  const place = {
    end,
    held: count,
    before: hasNew && kind === 'more' ? held : before,
    idle: isLast ? mostIdle : isIdle ? idle + 1 : 0,
  }
  return place.idle < mostIdle ? goOn({ ...state, place }, !hasNew) : { ...state, place, isEndSeen: false }
}

const isReloading = ({ wanted, asked }: PagingState) => wanted?.kind === 'again' || asked?.kind === 'again'

export const paging = (state: PagingState, step: Step): PagingState => {
  switch (step.type) {
    case 'start':
      return start(step.load, state.isWhole)
    case 'want':
      if (step.kind === 'more' && isReloading(state))
        return state.isEndSeen ? state : { ...state, isEndSeen: true }
      if (step.kind === 'more' && (state.wanted || state.asked)) return state
      // A quiet reload takes the place of nothing but a next page, which follows it.
      if (step.kind === 'again' && state.wanted)
        return state.wanted.kind === 'more' ? { ...state, isEndSeen: true, wanted: { kind: 'again' } } : state
      return { ...state, wanted: { kind: step.kind } }
    case 'ask':
      return { ...state, wanted: undefined, asked: step.asked }
    case 'answer':
      // One comes too late when something else has been asked for since.
      return step.asked === state.asked ? answered(state, step.asked, step.answer) : state
    case 'count':
      return counted(state, step.count)
  }
}

/** What to ask for now. A quiet reload lets the page on its way arrive; all else starts over at once. */
export const nextOf = ({ wanted, asked }: PagingState) =>
  wanted?.kind === 'again' && asked ? undefined : wanted

/**
 * Where the next page starts: behind the last one, less the rows taken out since. When whole pages have gone, another
 * list has started over in the same place.
 */
const nextRow = ({ end, held, before }: Place, count: number) => {
  const gone = held - count
  if (gone <= 0) return end
  return count > before ? end - gone : count
}

/** The longest page that the server gives. */
const mostRows = 1000

/**
 * Which rows to ask for, with so many held. No page can be added to the rows of others: there, all are asked for up to
 * its end.
 */
export const pageOf = (kind: Kind, place: Place, count: number, limit: number, isBehindOthers = false) => {
  const next = nextRow(place, count)
  // The store takes a page that begins within its own length for the first.
  if (kind === 'more' && next && !isBehindOthers) return { skip: next, limit: Math.min(limit, next) }
  const end = { first: 0, refresh: 0, again: next, more: next + limit }[kind]
  return { skip: 0, limit: Math.min(Math.max(end, limit), mostRows) }
}

/** What a list shows of it, with so many rows held. */
export const signsOf = ({ wanted, asked, isWhole, isFilled, failure, place }: PagingState, count: number) => {
  const isFirst = wanted?.kind === 'first' || asked?.kind === 'first'
  const isMore = wanted?.kind === 'more' || asked?.kind === 'more'
  // Rows that could not be loaded anew stay as they are.
  const isKept = count > 0 && (failure?.kind === 'refresh' || failure?.kind === 'again')
  const failed = !!failure && !isKept
  return {
    loading: isFirst || !(isFilled || failed) || (isMore && !count),
    // From the pull on: a phone would else stop its spinner, and start it again.
    refreshing: wanted?.kind === 'refresh' || asked?.kind === 'refresh',
    loadingMore: asked?.kind === 'more' && count > 0,
    failed,
    /** Why the server gives no rows. Asking again would change nothing. */
    refusal: failed ? failure.refusal : undefined,
    /** Whether there may be further rows. Another list may have cut them since the end was reached. */
    hasMore: !isWhole && !failed && (place.idle < mostIdle || count < place.held),
  }
}
