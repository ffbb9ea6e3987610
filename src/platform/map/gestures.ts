import type { Camera } from './camera'
import type { Point } from './mercator'

/** A finger that moves less only taps. */
const slack = 6
/** So many milliseconds of a drag tell how fast it ended. */
const recent = 90

const middle = (points: Point[]): Point => ({
  x: points.reduce((sum, { x }) => sum + x, 0) / points.length,
  y: points.reduce((sum, { y }) => sum + y, 0) / points.length,
})
const gap = ([a, b]: Point[]) => (b ? Math.hypot(a.x - b.x, a.y - b.y) : 1)

/** Lets fingers, mouse, wheel and keys move the map. Gives back how to end that. */
export const listen = (map: HTMLElement, camera: Camera, onMove: () => void, onPress: () => void) => {
  const fingers = new Map<number, Point>()
  let trail: (Point & { time: number })[] = []
  let isDragged = false
  let wheelGoal: { zoom: number; time: number } | undefined

  /** In points from the middle of the map. */
  const placeOf = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top, width, height } = map.getBoundingClientRect()
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 }
  }

  const down = (event: PointerEvent) => {
    if (event.button) return
    if (!fingers.size) isDragged = false
    fingers.set(event.pointerId, placeOf(event))
    trail = []
    wheelGoal = undefined
    camera.stop()
  }
  const move = (event: PointerEvent) => {
    const held = fingers.get(event.pointerId)
    if (!held) return
    const now = placeOf(event)
    if (!isDragged) {
      if (fingers.size === 1 && Math.hypot(now.x - held.x, now.y - held.y) < slack) return
      isDragged = true
      onMove()
    }
    // From now on the finger may leave the map, and presses nothing on it.
    if (!map.hasPointerCapture(event.pointerId)) map.setPointerCapture(event.pointerId)
    const before = [...fingers.values()]
    fingers.set(event.pointerId, now)
    const after = [...fingers.values()]
    const [from, to] = [middle(before), middle(after)]
    camera.pan(to.x - from.x, to.y - from.y)
    if (fingers.size > 1) camera.zoomTo(camera.view.zoom + Math.log2(gap(after) / gap(before)), to)
    trail = [...trail.filter(({ time }) => time > event.timeStamp - recent), { ...to, time: event.timeStamp }]
  }
  const up = (event: PointerEvent) => {
    if (!fingers.delete(event.pointerId) || fingers.size) {
      trail = []
      return
    }
    const [first] = trail.filter(({ time }) => time > event.timeStamp - recent)
    const last = trail[trail.length - 1]
    const time = first ? last.time - first.time : 0
    if (time) camera.roll({ x: (last.x - first.x) / time, y: (last.y - first.y) / time })
    else camera.rest()
  }
  const click = (event: MouseEvent) => {
    // Keys press as well, and have no count.
    if (isDragged && event.detail) event.stopPropagation()
    else if (!(event.target as Element).closest('button')) onPress()
  }

  const wheel = (event: WheelEvent) => {
    event.preventDefault()
    const lines = event.deltaMode ? 30 : 1
    // Two fingers on a touchpad come as a wheel with this key, in small steps.
    const step = event.deltaY * lines * (event.ctrlKey ? 0.012 : 0.0035)
    const isGoing = wheelGoal && event.timeStamp - wheelGoal.time < 250
    const zoom = (isGoing && wheelGoal ? wheelGoal.zoom : camera.view.zoom) - step
    if (!isGoing) onMove()
    wheelGoal = { zoom: camera.glideZoom(zoom, placeOf(event)), time: event.timeStamp }
  }
  const doubleClick = (event: MouseEvent) => {
    camera.glideZoom(camera.view.zoom + 1, placeOf(event))
  }
  const key = (event: KeyboardEvent) => {
    const steps: Record<string, () => void> = {
      ArrowLeft: () => camera.pan(80, 0),
      ArrowRight: () => camera.pan(-80, 0),
      ArrowUp: () => camera.pan(0, 80),
      ArrowDown: () => camera.pan(0, -80),
      '+': () => camera.zoomTo(camera.view.zoom + 0.5, { x: 0, y: 0 }),
      '-': () => camera.zoomTo(camera.view.zoom - 0.5, { x: 0, y: 0 }),
    }
    const step = !event.ctrlKey && !event.metaKey && steps[event.key === '=' ? '+' : event.key]
    if (!step) return
    event.preventDefault()
    onMove()
    step()
    camera.rest()
  }

  const hears: [string, (event: never) => void, AddEventListenerOptions?][] = [
    ['pointerdown', down],
    ['pointermove', move],
    ['pointerup', up],
    ['pointercancel', up],
    ['click', click, { capture: true }],
    ['wheel', wheel, { passive: false }],
    ['dblclick', doubleClick],
    ['keydown', key],
  ]
  for (const [name, hear, options] of hears) map.addEventListener(name, hear as EventListener, options)
  return () => {
    for (const [name, hear, options] of hears) map.removeEventListener(name, hear as EventListener, options)
  }
}
