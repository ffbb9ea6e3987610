import { type Point, type Size, type View, widthAt } from './mercator'

/** Beyond these there is nothing to see. */
const closest = 19.5
const farthest = 2
/** In points a millisecond. A faster hand is an accident. */
const fastest = 4
/** Milliseconds in which a map that was let go of loses most of its speed. */
const slowing = 325

const clamp = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high)

/** Moves what shows. `draw` is called once for each frame in which something has changed. */
export const createCamera = (draw: () => void, onRest: () => void) => {
  const view: View = { x: 0.5, y: 0.5, zoom: farthest }
  const size: Size = { width: 0, height: 0 }
  let frame = 0
  /** Moves the view on for the time since it began; false when it has arrived. */
  let motion: ((elapsed: number) => boolean) | undefined
  let began = 0

  const tick = (now: number) => {
    frame = 0
    // The first frame may carry a time before the motion began.
    if (motion && !motion(Math.max(now - began, 0))) {
      motion = undefined
      draw()
      onRest()
      return
    }
    draw()
    if (motion) ask()
  }
  const ask = () => {
    frame ||= requestAnimationFrame(tick)
  }
  const run = (next: typeof motion) => {
    motion = next
    began = performance.now()
    ask()
  }

  const set = ({ x, y, zoom }: View) => {
    view.zoom = clamp(zoom, farthest, closest)
    view.x = x
    view.y = clamp(y, 0, 1)
    ask()
  }
  const pan = (dx: number, dy: number) => {
    const world = widthAt(view.zoom)
    set({ ...view, x: view.x - dx / world, y: view.y - dy / world })
  }
  /** Changes the zoom while the place under `at`, in points from the middle, stays there. */
  const zoomTo = (zoom: number, at: Point) => {
    const before = widthAt(view.zoom)
    const after = widthAt(clamp(zoom, farthest, closest))
    const part = 1 / before - 1 / after
    set({ x: view.x + at.x * part, y: view.y + at.y * part, zoom })
  }

  return {
    view,
    size,
    set,
    pan,
    zoomTo,
    resize: (next: Size) => {
      Object.assign(size, next)
      ask()
    },
    stop: () => {
      motion = undefined
    },
    rest: () => run(() => false),
    /** Rolls on after a drag, `speed` in points a millisecond. */
    roll: (speed: Point) => {
      const part = Math.min(fastest / Math.hypot(speed.x, speed.y), 1) || 0
      const [x, y] = [speed.x * part, speed.y * part]
      let done = 0
      run(elapsed => {
        const way = slowing * (1 - Math.exp(-elapsed / slowing))
        pan(x * (way - done), y * (way - done))
        done = way
        return Math.hypot(x, y) * (slowing - way) > 0.5
      })
    },
    /** Zooms softly, also while it still does so. */
    glideZoom: (zoom: number, at: Point) => {
      const goal = clamp(zoom, farthest, closest)
      let last = 0
      run(elapsed => {
        const left = (goal - view.zoom) * Math.exp(-(elapsed - last) / 70)
        last = elapsed
        const isThere = Math.abs(left) < 0.004
        zoomTo(isThere ? goal : goal - left, at)
        return !isThere
      })
      return goal
    },
    /** Goes to another view: softly, unless it lies so far away that nobody could follow. */
    goTo: (goal: View, isCalm: boolean) => {
      const from = { ...view }
      const across = goal.x - from.x - Math.round(goal.x - from.x)
      const down = goal.y - from.y
      const world = widthAt(Math.min(from.zoom, goal.zoom))
      if (isCalm || Math.hypot(across, down) * world > 4 * Math.max(size.width, size.height)) {
        set(goal)
        return run(() => false)
      }
      run(elapsed => {
        const part = 1 - (1 - Math.min(elapsed / 450, 1)) ** 3
        const zoom = from.zoom + (goal.zoom - from.zoom) * part
        // While the zoom changes, an even way on the screen is an uneven one in the world.
        const [start, now, end] = [from.zoom, zoom, goal.zoom].map(one => 2 ** -one)
        const way = start === end ? part : (start - now) / (start - end)
        set({ x: from.x + across * way, y: from.y + down * way, zoom })
        return part < 1
      })
    },
    close: () => cancelAnimationFrame(frame),
  }
}
export type Camera = ReturnType<typeof createCamera>
