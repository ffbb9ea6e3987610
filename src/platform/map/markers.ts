import type { Coordinates } from '../location/types'
import { type Point, pointOf, type Size, type View, widthAt } from './mercator'

/** Keeps markers on their places. While the map only moves, their layer moves as one. */
export const createMarkers = (layer: HTMLElement) => {
  const places = new Map<HTMLElement, Point>()
  /** From where the places on the layer count, and at which zoom. */
  let origin: View = { x: 0, y: 0, zoom: 0 }

  const place = (marker: HTMLElement, { x, y }: Point) => {
    const world = widthAt(origin.zoom)
    const across = x - origin.x - Math.round(x - origin.x)
    marker.style.transform = `translate(${across * world}px, ${(y - origin.y) * world}px) translate(-50%, -100%)`
  }

  return {
    add: (marker: HTMLElement, at: Coordinates) => {
      places.set(marker, pointOf(at))
      place(marker, pointOf(at))
      return () => void places.delete(marker)
    },
    draw: (view: View, { width, height }: Size) => {
      const world = widthAt(view.zoom)
      const isFar = Math.abs(view.x - origin.x) > 0.25 || Math.abs(view.x - origin.x) * world > 1e6
      if (view.zoom !== origin.zoom || isFar) {
        origin = { ...view }
        for (const [marker, point] of places) place(marker, point)
      }
      const left = width / 2 - (view.x - origin.x) * world
      const top = height / 2 - (view.y - origin.y) * world
      layer.style.transform = `translate3d(${left}px, ${top}px, 0)`
    },
  }
}
export type Markers = ReturnType<typeof createMarkers>
