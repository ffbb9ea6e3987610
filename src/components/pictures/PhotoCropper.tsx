import { Image } from 'expo-image'
import { useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { type Cropping, currentCropping, watchCropping } from '../../utils/pictures/cropping'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { Layer } from '../notices/Layer'
import { useInsets } from '../screen/useInsets'
import { TextButton } from '../TextButton'
import { between } from './useZoomGesture'

const closest = 4

/** Where the photo lies under the frame: how far it is enlarged, and how far its middle is off. */
interface Place {
  zoom: number
  x: number
  y: number
}
const start: Place = { zoom: 1, x: 0, y: 0 }

/** One finger or the mouse moves the photo, two fingers or the wheel enlarge it. The frame stays full. */
const usePlace = (far: (zoom: number) => { x: number; y: number }) => {
  const [place, setPlace] = useState(start)
  const settle = ({ zoom, x, y }: Place) => {
    const held = between(1, zoom, closest)
    const edge = far(held)
    setPlace({ zoom: held, x: between(-edge.x, x, edge.x), y: between(-edge.y, y, edge.y) })
  }
  const newest = useRef({ place, settle })
  newest.current = { place, settle }
  const enlarge = (by: number) => {
    const { zoom, x, y } = newest.current.place
    const ratio = between(1, zoom * by, closest) / zoom
    newest.current.settle({ zoom: zoom * ratio, x: x * ratio, y: y * ratio })
  }

  const fingers = useMemo(() => {
    let from = start
    let spread = 0
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => {
        from = newest.current.place
        spread = 0
      },
      onPanResponderMove: ({ nativeEvent: { touches } }, { dx, dy }) => {
        if (touches.length < 2) {
          if (!spread) newest.current.settle({ ...from, x: from.x + dx, y: from.y + dy })
          return
        }
        const [a, b] = touches
        const now = Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY)
        if (!spread) {
          from = newest.current.place
          spread = now
        }
        const ratio = now / spread
        newest.current.settle({ zoom: from.zoom * ratio, x: from.x * ratio, y: from.y * ratio })
      },
    }).panHandlers
  }, [])
  const wheel = { onWheel: ({ deltaY }: { deltaY: number }) => enlarge(deltaY < 0 ? 1.1 : 1 / 1.1) }
  return { place, enlarge, handlers: { ...fingers, ...wheel } }
}

const Cropper = ({ photo, size, answer }: Cropping) => {
  const window = useWindowDimensions()
  const insets = useInsets()
  const fits = Math.min((window.width - 32) / size.width, (window.height - 220) / size.height)
  const frame = { width: size.width * fits, height: size.height * fits }
  /** Points for a pixel of the photo when it just fills the frame. */
  const covers = Math.max(frame.width / photo.width, frame.height / photo.height)
  const far = (zoom: number) => ({
    x: (photo.width * covers * zoom - frame.width) / 2,
    y: (photo.height * covers * zoom - frame.height) / 2,
  })
  const { place, enlarge, handlers } = usePlace(far)
  const scale = covers * place.zoom

  const finish = () => {
    const edge = far(place.zoom)
    // Whole pixels, or the last one may lie outside the photo.
    const pixels = (points: number) => Math.max(0, Math.floor(points / scale))
    answer({
      originX: pixels(edge.x - place.x),
      originY: pixels(edge.y - place.y),
      width: pixels(frame.width),
      height: pixels(frame.height),
    })
  }
  return (
    <View style={styles.area}>
      <View {...handlers} style={styles.table}>
        <Image
          source={photo.uri}
          // A phone loads a picture anew for each size.
          style={{
            width: photo.width * covers,
            height: photo.height * covers,
            transform: [{ translateX: place.x }, { translateY: place.y }, { scale: place.zoom }],
          }}
        />
        <View style={[styles.veil, { width: frame.width + 2 * veil, height: frame.height + 2 * veil }]} />
        <View style={[styles.frame, frame]} />
      </View>
      <View style={[styles.bar, { paddingBottom: insets.bottom + 16 }]}>
        <IconButton
          icon="close"
          label={Strings.cancel}
          color={AppColors.white}
          onPress={() => answer()}
          style={styles.button}
        />
        <IconButton
          icon="remove"
          label={Strings.zoomOut}
          color={AppColors.white}
          onPress={() => enlarge(1 / 1.3)}
          style={styles.button}
        />
        <IconButton
          icon="add"
          label={Strings.zoomIn}
          color={AppColors.white}
          onPress={() => enlarge(1.3)}
          style={styles.button}
        />
        <TextButton btnText={Strings.Done} onPress={finish} />
      </View>
    </View>
  )
}

/** Asks which part of a photo to take, whenever `chooseArea` wants to know. The app has one, above its screens. */
export const PhotoCropper = () => {
  const cropping = useSyncExternalStore(watchCropping, currentCropping)
  return cropping ? (
    <Layer isClear={false} onBack={() => cropping.answer()}>
      <Cropper key={cropping.photo.uri} {...cropping} />
    </Layer>
  ) : null
}

/** The border that dims what lies outside the frame. */
const veil = 2000

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: AppColors.black },
  table: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    // A browser must not move the page under the fingers.
    ...({ touchAction: 'none', cursor: 'move' } as object),
  },
  veil: { position: 'absolute', borderWidth: veil, borderColor: AppColors.veil, pointerEvents: 'none' },
  frame: { position: 'absolute', borderWidth: 1, borderColor: AppColors.white, pointerEvents: 'none' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 16,
    backgroundColor: AppColors.black,
  },
  button: { width: 44, height: 44 },
})
