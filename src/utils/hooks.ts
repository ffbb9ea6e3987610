import { useEffect, useRef } from 'react'
import { ApiEndpoints, type ApiKey } from '../network/ApiEndpoints'
import { useAppSelector } from '../store/AppStore'
import { AppEventBus } from './AppEventBus'

/** Hears a named event while the component is mounted. */
export const useAppEvent = (name: string, listener: (value?: any) => void) => {
  const newest = useRef(listener)
  newest.current = listener
  useEffect(() => {
    const handle = AppEventBus.addEventListener(name, value => newest.current(value))
    return () => AppEventBus.removeEventListener(handle)
  }, [name])
}

/** Whether a request to one of the endpoints is running. */
export const useApiLoading = (...endpoints: ApiKey[]) =>
  useAppSelector(({ loaderReducer }) =>
    endpoints.some(endpoint => loaderReducer.apisLoading.includes(ApiEndpoints[endpoint])),
  )
