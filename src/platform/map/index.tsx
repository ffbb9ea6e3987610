import { type ComponentRef, useCallback, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Maps, { Marker, PROVIDER_GOOGLE, UrlTile } from 'react-native-maps'
import { isAndroid } from '../../utils/AppConstants'
import { settings } from '../../utils/settings'
import { Redraw } from './MarkerPicture'
import type { MapMarkerProps, MapViewProps } from './types'

/** Without a key Google's map is empty: the browser's tiles stand in. */
const hasKey = settings.hasMapsKey

/** The phone's own map. It fills its parent. */
export const MapView = ({ ref, label, start, isStill, onPress, onMove, onRest, children }: MapViewProps) => {
  const map = useRef<Maps>(null)
  useImperativeHandle(ref, () => ({ moveTo: region => map.current?.animateToRegion(region, 450) }))
  return (
    <Maps
      ref={map}
      provider={isAndroid || hasKey ? PROVIDER_GOOGLE : undefined}
      mapType={isAndroid && !hasKey ? 'none' : 'standard'}
      accessibilityLabel={label}
      initialRegion={start}
      style={StyleSheet.absoluteFill}
      pointerEvents={isStill ? 'none' : 'auto'}
      // So is the app, also on a phone that is set to dark.
      userInterfaceStyle="light"
      toolbarEnabled={false}
      moveOnMarkerPress={false}
      rotateEnabled={false}
      pitchEnabled={false}
      // A tap on a marker is one on the map as well, on some phones.
      onPress={event => event.nativeEvent.action !== 'marker-press' && onPress?.()}
      onRegionChangeStart={(_, { isGesture } = {}) => isGesture !== false && onMove?.()}
      onRegionChangeComplete={region => onRest?.(region)}
    >
      {!hasKey && <UrlTile urlTemplate={settings.mapTiles} tileSize={512} shouldReplaceMapContent />}
      {children}
    </Maps>
  )
}

export const MapMarker = ({ at, label, onPress, isRaised, look, children }: MapMarkerProps) => {
  const [height, setHeight] = useState(0)
  const marker = useRef<ComponentRef<typeof Marker>>(null)
  const redraw = useCallback(() => marker.current?.redraw(), [])
  return (
    <Marker
      ref={marker}
      key={look}
      coordinate={at}
      accessibilityLabel={label}
      anchor={foot}
      // Apple's map knows no anchor.
      centerOffset={{ x: 0, y: -height / 2 }}
      tracksViewChanges={false}
      zIndex={isRaised ? 1 : 0}
      onPress={event => {
        event.stopPropagation()
        onPress?.()
      }}
    >
      {/* Android makes a marker as large as its first view. */}
      <View collapsable={false} onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}>
        <Redraw value={redraw}>{children}</Redraw>
      </View>
    </Marker>
  )
}

const foot = { x: 0.5, y: 1 }
