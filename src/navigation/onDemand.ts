import { type ComponentType, useLayoutEffect, useState } from 'react'

type Component = ComponentType<any>
type Part = Component | Promise<Component>
/** Brings a component: at once, or over the network. */
export type Loader = () => Part

const parts = new Map<Loader, Part>()
const isOnItsWay = (part: Part): part is Promise<Component> => 'then' in part

const bring = (load: Loader) => {
  const held = parts.get(load)
  if (held) return held
  const part = load()
  parts.set(load, part)
  if (isOnItsWay(part))
    part.then(
      component => parts.set(load, component),
      () => parts.delete(load),
    )
  return part
}

/**
 * What a loader brings, once it is there. One that failed ends the drawing; the next drawing asks again, which
 * `React.lazy` would not do.
 */
export const useOnDemand = (load: Loader) => {
  const [{ error }, settle] = useState<{ error?: unknown }>({})
  if (error) throw error
  const part = bring(load)
  useLayoutEffect(() => {
    if (isOnItsWay(part))
      part.then(
        () => settle({}),
        error => settle({ error }),
      )
  }, [part])
  return isOnItsWay(part) ? undefined : part
}
