import { type ReactNode, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { clipped } from '../../components/clipped'

/** How far a finger pulls: less is a tap, more refreshes. */
const slack = 4
const far = 64
const rest = 44

/** Pull to refresh for a browser, which has none: it wraps the scrolling area that it is given to. */
export const PullToRefresh = ({
  refreshing,
  onRefresh,
  style,
  children,
}: RefreshControlProps & { children?: ReactNode }) => {
  const area = useRef<View>(null)
  const [pulled, setPulled] = useState(0)
  const refresh = useRef(onRefresh)
  refresh.current = onRefresh

  useEffect(() => {
    const frame = area.current as unknown as HTMLElement
    let from: number | undefined
    let depth = 0
    const scrolled = () => (frame.lastElementChild as HTMLElement).scrollTop > 0
    const start = ({ touches }: TouchEvent) => {
      from = touches.length === 1 && !scrolled() ? touches[0].clientY : undefined
    }
    const move = (event: TouchEvent) => {
      if (from === undefined) return
      depth = Math.max(0, (event.touches[0].clientY - from) / 2)
      const isPull = depth > slack
      if (isPull) {
        if (event.cancelable) event.preventDefault()
        // The row under the finger hears of a scroll, and takes back its press.
        frame.dispatchEvent(new Event('scroll'))
      }
      setPulled(isPull ? Math.min(depth, far + 16) : 0)
    }
    const end = () => {
      if (depth >= far) refresh.current?.()
      from = undefined
      depth = 0
      setPulled(0)
    }
    const on = { touchstart: start, touchmove: move, touchend: end, touchcancel: end }
    const each = Object.entries(on) as [keyof typeof on, (event: any) => void][]
    for (const [name, listener] of each) frame.addEventListener(name, listener, { passive: false })
    return () => {
      for (const [name, listener] of each) frame.removeEventListener(name, listener)
    }
  }, [])

  const shown = refreshing ? Math.max(rest, pulled) : pulled
  return (
    <View ref={area} style={[style, styles.area]}>
      <View style={[styles.sign, { height: shown }]}>
        {shown > 0 && (
          <ActivityIndicator animating={refreshing} hidesWhenStopped={false} color={AppColors.appTheme} />
        )}
      </View>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  area: clipped,
  sign: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
