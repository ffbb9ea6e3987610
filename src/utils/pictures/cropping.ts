import type { Size } from '../../platform/pictureSize/types'
import { AppEventBus } from '../AppEventBus'

export interface Photo extends Size {
  uri: string
}
/** A part of a photo, in its own pixels. */
interface Area extends Size {
  originX: number
  originY: number
}
export interface Cropping {
  photo: Photo
  /** What the part will be made to fit. */
  size: Size
  answer: (area?: Area) => void
}

let cropping: Cropping | undefined
const watchers = new Set<() => void>()
const change = (next?: Cropping) => {
  cropping = next
  for (const watcher of watchers) watcher()
}

AppEventBus.addEventListener('sessionEnded', () => cropping?.answer())

export const currentCropping = () => cropping
export const watchCropping = (watcher: () => void) => {
  watchers.add(watcher)
  return () => {
    watchers.delete(watcher)
  }
}

/** Lets the user choose a part of a photo, in the shape of `size`. No answer when they think better of it. */
export const chooseArea = (photo: Photo, size: Size) =>
  new Promise<Area | undefined>(resolve => {
    cropping?.answer()
    change({
      photo,
      size,
      answer(area) {
        change()
        resolve(area)
      },
    })
  })
