import { createContext, useContext, useEffect, useMemo, useRef } from 'react'
import { type Text, View, type ViewProps } from 'react-native'
import type { AppNavigation } from '../../navigation/ScreenProps'
import { readerFocus } from '../../platform/readerFocus'

const usePlace = () => ({
  frame: useRef<View>(null),
  heading: useRef<Text>(null),
  used: useRef<unknown>(undefined),
})
const Place = createContext<ReturnType<typeof usePlace> | undefined>(undefined)

/** The ref of a screen's heading. */
export const useHeading = () => useContext(Place)?.heading

/** The frame of a screen, which remembers where its reader was. */
export const ReadingFrame = (props: ViewProps) => {
  const { frame, heading, used } = usePlace()
  const place = useMemo(() => ({ frame, heading, used }), [frame, heading, used])
  const watch = useMemo(
    () =>
      readerFocus.watch(control => {
        used.current = control
      }),
    [used],
  )
  return (
    <Place value={place}>
      <View ref={frame} {...props} {...watch} />
    </Place>
  )
}

/** Leads readers to the heading of a new screen, and back to where they were in one that they return to. */
export const Reader = ({ navigation }: { navigation: Pick<AppNavigation, 'addListener' | 'isFocused'> }) => {
  const place = useContext(Place)
  useEffect(() => {
    if (!place) return
    let timer: ReturnType<typeof setTimeout>
    const come = () => {
      clearTimeout(timer)
      timer = setTimeout(() => {
        if (navigation.isFocused()) readerFocus.move(place.used.current, place.heading, place.frame)
      }, readerFocus.delay)
    }
    if (navigation.isFocused()) come()
    const stop = navigation.addListener('focus', come)
    return () => {
      clearTimeout(timer)
      stop()
    }
  }, [navigation, place])
  return null
}
