import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { useWindowDimensions, View } from 'react-native'

/** A layer over the whole page, open modals included: the browser's own top layer, which knows no column. */
export const OverAll = ({ children }: { isModal?: boolean; children: ReactNode }) => {
  const layer = useRef<View>(null)
  useLayoutEffect(() => {
    const element = layer.current as unknown as HTMLElement
    element.popover = 'manual'
    element.showPopover?.()
  }, [])
  const { width } = useWindowDimensions()
  return (
    <View ref={layer} style={[fill, { width }]}>
      {children}
    </View>
  )
}

const fill = {
  position: 'fixed',
  inset: 0,
  marginInline: 'auto',
  height: 'auto',
  pointerEvents: 'none',
} as object
