import { useEffect, useRef, useState } from 'react'
import { request } from '../../network/request'
import type { Coordinates } from '../../platform/location/types'
import { useAppDispatch } from '../../store/AppStore'
import { type Pin, pinsOf } from './pinKinds'

/** The pages around a place. Where there are none, those of the place before stay. */
export const usePins = (centre: Coordinates) => {
  const dispatch = useAppDispatch()
  const [pins, setPins] = useState<Pin[]>([])
  const [isLoading, setIsLoading] = useState(true)
  /** Whose pages are there. Others are asked for, also once more after a failure. */
  const held = useRef('')
  useEffect(() => {
    const coordinates = JSON.stringify([centre.longitude, centre.latitude])
    if (held.current === coordinates) return
    setIsLoading(true)
    const near = request('dataNearBy', {
      body: { coordinates },
      loader: 'none',
      latest: true,
      ok: ({ response }) => setPins(pinsOf(response)),
    })
    dispatch(near).then(({ outcome }) => {
      if (outcome === 'late') return
      held.current = outcome === 'ok' || outcome === 'end' ? coordinates : ''
      setIsLoading(false)
    })
  }, [dispatch, centre])
  return { pins, isLoading }
}
