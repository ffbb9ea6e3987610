import { useEffect, useState } from 'react'
import { useSettled } from '../../../utils/hooks'
import { watch } from './database'

interface Held<Value> {
  path?: string
  value?: Value | null
  error?: unknown
}

/**
 * A value of the chat database while a screen shows it: undefined until it is known, null when there is none. After an
 * `error` it is the last one known.
 */
export const useWatched = <Value>(path?: string) => {
  const [held, setHeld] = useState<Held<Value>>({})
  useEffect(
    () =>
      path
        ? watch<Value>(path, value => setHeld({ path, value }), {
            failed: error => setHeld(held => ({ ...(held.path === path && held), path, error })),
          })
        : undefined,
    [path],
  )
  return held.path === path ? held : {}
}

/** Whether the chat database has been out of reach for a while. */
export const useIsCut = () => useSettled(useWatched('.info/connected').value === false, 2000)
