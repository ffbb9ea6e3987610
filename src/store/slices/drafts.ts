import type { ServerRecord } from '../../types'
import { slice } from '../slice'

/** Something written that the server has not taken yet: beside these fields it has those of its room. */
export interface Draft extends ServerRecord {
  /** The mark under which the server takes it once. */
  _id: string
  /** Where it was written: the composer, or the talk. */
  room: string
}

declare module '../Payloads' {
  interface Payloads {
    KEEP_DRAFT: Draft
    DROP_DRAFT: { id: string }
    SENDING_DRAFT: { id: string; action: boolean }
  }
}

const initial = {
  /** The newest last. */
  drafts: [] as Draft[],
  /** The ids of those on their way. */
  sending: [] as string[],
}

export const drafts = slice(initial, ({ dropRows, toggleId, upsert }) => ({
  KEEP_DRAFT: upsert('drafts', '', 'end'),
  DROP_DRAFT: dropRows('drafts', 'id'),
  SENDING_DRAFT: toggleId('sending'),
}))
