import type { EventRecord } from '../../records/EventRecord'
import type { MapPin } from '../../records/MapPin'
import { noRecord, slice } from '../slice'

declare module '../Payloads' {
  interface Payloads {
    MAP_VIEW_OBJECT_SELECTION: (MapPin | EventRecord) & { type?: string }
  }
}

const initial = {
  /** The page or event picked on the map, and its kind. */
  mapViewSelectedOb: noRecord as MapPin | EventRecord | null,

  // Kept for the names alone: nothing reads what follows.
  mapViewObjectType: '',
}

export const mapReducer = slice(initial, ({ patchRows, set }) => ({
  MAP_VIEW_OBJECT_SELECTION: set({ mapViewSelectedOb: '', mapViewObjectType: 'type' }),
  PARISH_JOIN: patchRows('mapViewSelectedOb', 'id', (_parish, { joinOrLeave }) => ({
    parishjoinstatus: joinOrLeave ? 2 : 0,
  })),
  PARISH_LEAVE: patchRows('mapViewSelectedOb', 'id', () => ({ parishjoinstatus: 0 })),
}))
