import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'

/** A layer over the whole page, open modals included: the browser's own top layer. */
export const OverAll = ({ children }: { children: ReactNode }) => {
  const layer = useRef<View>(null)
  useLayoutEffect(() => {
    const element = layer.current as unknown as HTMLElement
    element.popover = 'manual'
    element.showPopover?.()
  }, [])
  return (
    <View ref={layer} style={fill}>
      {children}
    </View>
  )
}

const fill = { position: 'fixed', inset: 0, width: 'auto', height: 'auto', pointerEvents: 'none' } as object
