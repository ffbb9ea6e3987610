import type { ReactNode, Ref } from 'react'
import type { Coordinates } from '../location/types'

/** A piece of the world: its middle, and how many degrees it reaches from edge to edge. */
export interface Region extends Coordinates {
  latitudeDelta: number
  longitudeDelta: number
}

export interface MapHandle {
  /** Takes the map there, so that the whole region shows. */
  moveTo(region: Region): void
}

export interface MapViewProps {
  ref?: Ref<MapHandle>
  /** What shows first. */
  start: Region
  label: string
  /** A picture of the place, that nobody moves. */
  isStill?: boolean
  /** A tap beside the markers. */
  onPress?: () => void
  /** The user begins to move the map. */
  onMove?: () => void
  /** The map has come to rest, whoever has moved it. */
  onRest?: (region: Region) => void
  /** Markers. */
  children?: ReactNode
}

export interface MapMarkerProps {
  at: Coordinates
  label: string
  /** Gets the control, for the keyboard to come back to. */
  onPress?: (control?: unknown) => void
  /** The keyboard has come to it. It may lie outside of what shows. */
  onFocus?: () => void
  /** The keyboard passes over it. */
  isPassed?: boolean
  /** Lies over the others. */
  isRaised?: boolean
  /** Names what the children show. Phones draw them once, and anew when this changes. */
  look?: string
  /** Stands on the place with the middle of its lower edge. Its pictures are `MarkerPicture`s. */
  children: ReactNode
}
