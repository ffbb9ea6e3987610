import type { Coordinates } from '../location/types'
import type { Region } from './types'

/** A place in the world, when that is a square with sides of 1, as maps in tiles have it. */
export interface Point {
  x: number
  y: number
}
/** What shows: its middle, and how often a tile with the whole world has been doubled. */
export interface View extends Point {
  zoom: number
}
export interface Size {
  width: number
  height: number
}

/** How wide and high a tile shows. */
export const tileSize = 256
/** How many points the whole world is wide. */
export const widthAt = (zoom: number) => tileSize * 2 ** zoom

const radians = Math.PI / 180
/** Towards the poles the square ends. */
const far = 85

export const pointOf = ({ latitude, longitude }: Coordinates): Point => ({
  x: (longitude + 180) / 360,
  y: 0.5 - Math.atanh(Math.sin(Math.min(Math.max(latitude, -far), far) * radians)) / (2 * Math.PI),
})

const latitudeAt = (y: number) => Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) / radians

/** The view that shows the whole region. */
export const viewOf = (region: Region, { width, height }: Size): View => {
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region
  const yOf = (latitude: number) => pointOf({ latitude, longitude }).y
  const high = yOf(latitude - latitudeDelta / 2) - yOf(latitude + latitudeDelta / 2)
  const scale = Math.min(width / (longitudeDelta / 360), height / high)
  return { ...pointOf(region), zoom: Math.log2(scale / tileSize) }
}

export const regionOf = ({ x, y, zoom }: View, { width, height }: Size): Region => {
  const world = widthAt(zoom)
  const edge = height / world / 2
  return {
    latitude: latitudeAt(y),
    longitude: (x - Math.floor(x)) * 360 - 180,
    latitudeDelta: latitudeAt(y - edge) - latitudeAt(y + edge),
    longitudeDelta: (width / world) * 360,
  }
}
