import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { ApiEndpoints, type ApiKey } from '../network/ApiEndpoints'
import { backKey } from '../platform/backKey'
import { useAppSelector } from '../store/AppStore'
import { type AppEvent, AppEventBus, type AppEvents } from './AppEventBus'

/** A function that stays the same and does what the newest one does, for parts that are drawn only when they change. */
export const useSteady = <Given extends unknown[]>(run: (...given: Given) => void) => {
  const newest = useRef(run)
  newest.current = run
  return useCallback((...given: Given) => newest.current(...given), [])
}

/** Hears a named event while the component is mounted. Without a name it hears none. */
export const useAppEvent = <Name extends AppEvent>(
  name: Name | undefined,
  listener: (value: AppEvents[Name]) => void,
) => {
  const hear = useSteady(listener)
  useEffect(() => {
    if (!name) return
    const handle = AppEventBus.addEventListener(name, hear)
    return () => AppEventBus.removeEventListener(handle)
  }, [name, hear])
}

const noEvents: AppEvent[] = []

/** Hears several events, which all mean the same to a screen. Give a list that stays. */
export const useAppEvents = (names: readonly AppEvent[] = noEvents, listener: () => void) => {
  const hear = useSteady(listener)
  useEffect(() => {
    const handles = names.map(name => AppEventBus.addEventListener(name, () => hear()))
    return () => handles.forEach(AppEventBus.removeEventListener)
  }, [names, hear])
}

/** Tells what waits for an answer whether its component is still there: by now another may be in its place. */
export const useIsThere = () => {
  const isThere = useRef(true)
  useEffect(() => {
    isThere.current = true
    return () => {
      isThere.current = false
    }
  }, [])
  return isThere
}

/** Whether a request to one of the endpoints is running. */
export const useApiLoading = (...endpoints: ApiKey[]) =>
  useAppSelector(({ loaderReducer }) =>
    endpoints.some(endpoint => loaderReducer.apisLoading.includes(ApiEndpoints[endpoint])),
  )

/** Answers the back key, also a browser's, while the screen is in front, or only while `isOn`. */
export const useHardwareBack = (onBack: () => void, isOn = true) => {
  const goBack = useSteady(onBack)
  useFocusEffect(
    useCallback(() => {
      if (!isOn) return
      const listening = backKey.listen(goBack)
      return () => listening.remove()
    }, [isOn, goBack]),
  )
}

/** A value once it has stayed the same for a moment, such as a text that is being typed. */
export const useSettled = <Value>(value: Value, milliseconds = 300) => {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), milliseconds)
    return () => clearTimeout(timer)
  }, [value, milliseconds])
  return settled
}
