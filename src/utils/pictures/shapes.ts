import { sizeOf } from '../../platform/pictureSize'
import type { Size } from '../../platform/pictureSize/types'

/** Width by height of the pictures met last, by address. */
const shapes = new Map<string, number>()
const most = 2000

/** How long a picture is waited for, in milliseconds. */
const patience = 1500

/** Square until it is known. */
export const shapeOf = (address: string) => shapes.get(address) ?? 1
export const isShapeKnown = (address: string) => shapes.has(address)

export const keepShape = (address: string, { width, height }: Size) => {
  shapes.set(address, width / height || 1)
  const [oldest] = shapes.keys()
  if (shapes.size > most) shapes.delete(oldest)
}

/** Finds out the shapes of pictures that are about to be drawn. Those that take too long are left out. */
export const learnShapes = (addresses: string[]) => {
  const learn = async (address: string) => {
    try {
      keepShape(address, await sizeOf(address))
    } catch {
      // It stays square, as its stand-in is.
      keepShape(address, { width: 1, height: 1 })
    }
  }
  const late = new Promise(resolve => setTimeout(resolve, patience))
  return Promise.race([late, Promise.all(addresses.map(learn))])
}
