import { Dimensions } from 'react-native'
import type { Place, WatchInView } from './types'

const placeOf = (x: number, y: number, width: number, height: number): Place => {
  const window = Dimensions.get('window')
  const [right, bottom] = [x + width, y + height]
  if (!height || bottom <= 0 || y >= window.height || right <= 0 || x >= window.width) return 'away'
  return y >= 0 && bottom <= window.height && right <= window.width ? 'wholly' : 'partly'
}

// A phone does not tell when a view moves: it is asked ten times a second.
export const watchInView: WatchInView = (view, onChange) => {
  let last: Place | undefined
  const timer = setInterval(() => {
    view.measureInWindow((...frame) => {
      const place = placeOf(...frame)
      if (place !== last) onChange(place)
      last = place
    })
  }, 100)
  return () => clearInterval(timer)
}
