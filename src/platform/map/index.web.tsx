import {
  type CSSProperties,
  createContext,
  useContext,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { createCamera } from './camera'
import { listen } from './gestures'
import { createMarkers, type Markers } from './markers'
import { regionOf, viewOf } from './mercator'
import { createTiles } from './tiles'
import type { MapMarkerProps, MapViewProps } from './types'

const MarkerLayer = createContext<Markers | undefined>(undefined)
const isCalm = () => matchMedia('(prefers-reduced-motion: reduce)').matches

/** A map of tiles that fills its parent. React draws the markers; what moves does so without it. */
export const MapView = ({ ref, label, start, isStill, children, ...handlers }: MapViewProps) => {
  const map = useRef<HTMLDivElement>(null)
  const ground = useRef<HTMLDivElement>(null)
  const pins = useRef<HTMLDivElement>(null)
  const [markers, setMarkers] = useState<Markers>()
  const newest = useRef(handlers)
  newest.current = handlers
  const region = useRef(start)
  const camera = useRef<ReturnType<typeof createCamera>>(undefined)

  useLayoutEffect(() => {
    if (!map.current || !ground.current || !pins.current) return
    const drawTiles = createTiles(ground.current)
    const markers = createMarkers(pins.current)
    const mine = createCamera(
      () => {
        if (!mine.size.width) return
        drawTiles(mine.view, mine.size)
        markers.draw(mine.view, mine.size)
      },
      () => {
        region.current = regionOf(mine.view, mine.size)
        newest.current.onRest?.(region.current)
      },
    )
    camera.current = mine
    setMarkers(markers)
    const watch = new ResizeObserver(([{ contentRect }]) => {
      const { width, height } = contentRect
      // A hidden screen has no size. What is asked for meanwhile shows when it is back.
      if (!width || !height) return
      const isFirst = !mine.size.width
      if (isFirst) mine.set(viewOf(region.current, { width, height }))
      mine.resize({ width, height })
      if (isFirst) mine.rest()
    })
    watch.observe(map.current)
    const deafen = isStill
      ? undefined
      : listen(
          map.current,
          mine,
          () => newest.current.onMove?.(),
          () => newest.current.onPress?.(),
        )
    return () => {
      watch.disconnect()
      deafen?.()
      mine.close()
    }
  }, [isStill])

  useImperativeHandle(ref, () => ({
    moveTo: goal => {
      region.current = goal
      const mine = camera.current
      if (mine?.size.width) mine.goTo(viewOf(goal, mine.size), isCalm())
    },
  }))

  return (
    <div
      ref={map}
      role="application"
      aria-hidden={isStill}
      aria-label={label}
      tabIndex={isStill ? undefined : 0}
      style={isStill ? styles.still : styles.map}
    >
      <div ref={ground} style={styles.layer} />
      <div ref={pins} style={styles.layer}>
        <MarkerLayer value={markers}>{markers && children}</MarkerLayer>
      </div>
    </div>
  )
}

export const MapMarker = ({
  at: { latitude, longitude },
  label,
  onPress,
  onFocus,
  isPassed,
  isRaised,
  children,
}: MapMarkerProps) => {
  const markers = useContext(MarkerLayer)
  const marker = useRef<HTMLButtonElement>(null)
  useLayoutEffect(
    () => (marker.current ? markers?.add(marker.current, { latitude, longitude }) : undefined),
    [markers, latitude, longitude],
  )
  return (
    <button
      ref={marker}
      type="button"
      aria-label={label}
      disabled={!onPress}
      onClick={event => onPress?.(event.currentTarget)}
      // A map that moves under the mouse would lose its press.
      onFocus={event => event.currentTarget.matches(':focus-visible') && onFocus?.()}
      tabIndex={isPassed ? -1 : undefined}
      // One that takes no press leaves it to the map.
      style={{ ...markerLook, zIndex: isRaised ? 1 : 0, pointerEvents: onPress ? 'auto' : 'none' }}
    >
      {children}
    </button>
  )
}

const map: CSSProperties = {
  position: 'absolute',
  inset: 0,
  // The browser would scroll what is only hidden to a marker that gets the focus.
  overflow: 'clip',
  // What shows before the first tiles, and where there are none.
  background: '#f3eef0',
  touchAction: 'none',
  userSelect: 'none',
  WebkitUserSelect: 'none',
  outlineOffset: -3,
  // Markers lie over each other, not over what is drawn over the map.
  isolation: 'isolate',
}
const markerLook: CSSProperties = {
  position: 'absolute',
  left: 0,
  top: 0,
  width: 'max-content',
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  color: 'inherit',
}
const styles = {
  map: { ...map, cursor: 'grab' },
  still: { ...map, pointerEvents: 'none' },
  layer: { position: 'absolute', left: 0, top: 0, willChange: 'transform' },
} satisfies Record<string, CSSProperties>
