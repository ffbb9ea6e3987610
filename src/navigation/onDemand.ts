import { type ComponentType, useLayoutEffect, useState } from 'react'

type Component = ComponentType<any>
/** Brings a component, which may have to come over the network first. */
export type Loader = () => Promise<Component>

const held = new WeakMap<Loader, Component>()

/**
 * What a loader brings, once it is there. One that failed ends the drawing; the next drawing asks again, which
 * `React.lazy` would not do.
 */
export const useOnDemand = (load: Loader) => {
  const [{ error }, settle] = useState<{ error?: unknown }>({})
  useLayoutEffect(() => {
    if (held.has(load)) return
    load().then(
      component => {
        held.set(load, component)
        settle({})
      },
      error => settle({ error }),
    )
  }, [load])
  if (error) throw error
  return held.get(load)
}

/** The loader of a screen that its module exports under its own name. */
export const from =
  <Name extends string>(name: Name, load: () => Promise<{ [Key in Name]: Component }>): Loader =>
  async () =>
    (await load())[name]
