import type { Answer, Outcome } from '../../network/request'

/** The first page; the same after a pull; the next one; or, quietly, once more all that is held. */
export type Kind = 'first' | 'refresh' | 'more' | 'again'

export interface Asked {
  kind: Kind
  /** How many rows were held then. */
  held: number
}

/** How a list is getting on. Its rows are kept elsewhere. */
export interface PagingState {
  /** What loads the rows. */
  load: unknown
  /** Whether it has loaded those that are held. */
  isFilled: boolean
  /** What to ask for as soon as the list is in front. */
  wanted?: { kind: Kind }
  /** What is on its way. */
  asked?: Asked
  failure?: { kind: Kind; outcome: Outcome; refusal?: string }
  /** After how many rows no more came. */
  end?: number
}

type Step =
  | { type: 'start'; load: unknown }
  | { type: 'want'; kind: Kind }
  | { type: 'ask'; asked: Asked }
  | { type: 'answer'; asked: Asked; answer: Answer }

export const start = (load: unknown, isFilled = false): PagingState => ({
  load,
  isFilled,
  wanted: { kind: 'first' },
})

const answered = (state: PagingState, { kind, held }: Asked, { outcome, reply }: Answer): PagingState => {
  const free = { ...state, asked: undefined }
  return outcome === 'ok' || outcome === 'end'
    ? { ...free, isFilled: true, failure: undefined, end: kind === 'more' ? held : undefined }
    : { ...free, failure: { kind, outcome, refusal: outcome === 'refused' ? reply.msg : undefined } }
}

export const paging = (state: PagingState, step: Step): PagingState => {
  switch (step.type) {
    case 'start':
      return start(step.load)
    case 'want':
      // A quiet reload takes the place of nothing.
      return step.kind === 'again' && state.wanted ? state : { ...state, wanted: { kind: step.kind } }
    case 'ask':
      return { ...state, wanted: undefined, asked: step.asked }
    case 'answer':
      // One comes too late when something else has been asked for since.
      return step.asked === state.asked ? answered(state, step.asked, step.answer) : state
  }
}

/** What to ask for now. A quiet reload lets the page on its way arrive; all else starts over at once. */
export const nextOf = ({ wanted, asked }: PagingState) =>
  wanted?.kind === 'again' && asked ? undefined : wanted

/** What a list shows of it, with so many rows held. */
export const signsOf = (
  { wanted, asked, isFilled, failure, end }: PagingState,
  count: number,
  limit: number,
) => {
  const isFirst = wanted?.kind === 'first' || asked?.kind === 'first'
  // Rows that could not be loaded anew stay as they are.
  const isKept = count > 0 && (failure?.kind === 'refresh' || failure?.kind === 'again')
  const failed = !!failure && !isKept
  return {
    loading: isFirst || !(isFilled || failed),
    // From the pull on: a phone would else stop its spinner, and start it again.
    refreshing: wanted?.kind === 'refresh' || asked?.kind === 'refresh',
    loadingMore: asked?.kind === 'more',
    failed,
    /** Why the server gives no rows. Asking again would change nothing. */
    refusal: failed ? failure.refusal : undefined,
    /** Whether there may be further rows. Another list may have cut them since the end was reached. */
    hasMore: !failed && count >= limit && count !== end,
  }
}
