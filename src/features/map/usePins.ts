import { useEffect, useState } from 'react'
import { request } from '../../network/request'
import type { Coordinates } from '../../platform/location/types'
import { useAppDispatch } from '../../store/AppStore'
import { type Pin, pinsOf } from './pinKinds'

/** The pages around a place. Where there are none, those of the place before stay. */
export const usePins = ({ latitude, longitude }: Coordinates) => {
  const dispatch = useAppDispatch()
  const [pins, setPins] = useState<Pin[]>([])
  const [isLoading, setIsLoading] = useState(true)
  useEffect(() => {
    setIsLoading(true)
    const near = request('dataNearBy', {
      body: { coordinates: JSON.stringify([longitude, latitude]) },
      loader: 'none',
      latest: true,
      ok: ({ response }) => setPins(pinsOf(response)),
    })
    dispatch(near).then(({ outcome }) => outcome !== 'late' && setIsLoading(false))
  }, [dispatch, latitude, longitude])
  return { pins, isLoading }
}
