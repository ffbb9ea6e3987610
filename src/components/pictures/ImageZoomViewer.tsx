import { Image, type ImageSource } from 'expo-image'
import { useState } from 'react'
import { ActivityIndicator, Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { appPictures } from '../../utils/pictures/pictures'
import { AppColors } from '../AppColors'
import { IconButton } from '../IconButton'
import { Modal } from '../Modal'
import { useInsets } from '../screen/useInsets'
import { useZoomGesture } from './useZoomGesture'

export interface ZoomImage {
  url: string
  /** A picture of the app to show instead. */
  props?: { source?: ImageSource | number }
}

interface Props {
  visible: boolean
  images: ZoomImage[]
  closeModal: () => void
}

/**
 * Phones read a picture as large as its view. This one is larger than it looks, for there is more to see when it is
 * enlarged. A whole photo of some cameras would end the app.
 */
const detail = 2.5

/** Pictures over the whole screen, to zoom and to turn. */
export const ImageZoomViewer = ({ visible, images, closeModal }: Props) => (
  <Modal transparent statusBarTranslucent animationType="fade" visible={visible} onRequestClose={closeModal}>
    <Gallery images={images} close={closeModal} />
  </Modal>
)

const Gallery = ({ images, close }: { images: ZoomImage[]; close: () => void }) => {
  const { top, right } = useInsets()
  const { width, height } = useWindowDimensions()
  const { index, scale, at, turned, dropped, handlers } = useZoomGesture({
    width,
    height,
    count: images.length,
    close,
  })
  const [ended, setEnded] = useState<Record<number, 'loaded' | 'lost'>>({})
  const end = (picture: number, how: 'loaded' | 'lost') => setEnded(held => ({ ...held, [picture]: how }))
  const opacity = dropped.interpolate({
    inputRange: [0, height / 2],
    outputRange: [1, 0.2],
    extrapolate: 'clamp',
  })
  const large = {
    width: width * detail,
    height: height * detail,
    left: (width * (1 - detail)) / 2,
    top: (height * (1 - detail)) / 2,
  }
  const zoomed = [{ translateX: at.x }, { translateY: at.y }, { scale }]

  return (
    <View style={styles.area} {...handlers}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.dark, { opacity }]} />
      <Animated.View style={[styles.strip, { transform: [{ translateX: turned }, { translateY: dropped }] }]}>
        {images.map(({ url, props }, picture) => (
          <Animated.View key={picture} style={{ width, height, transform: picture === index ? zoomed : [] }}>
            {Math.abs(picture - index) <= 1 && (
              <Image
                source={ended[picture] === 'lost' ? appPictures.media : (props?.source ?? { uri: url })}
                contentFit="contain"
                onLoad={() => end(picture, 'loaded')}
                onError={() => end(picture, 'lost')}
                style={[styles.picture, large]}
              />
            )}
          </Animated.View>
        ))}
      </Animated.View>
      {images.length > 0 && !ended[index] && (
        <ActivityIndicator size="large" color={AppColors.white} style={StyleSheet.absoluteFill} />
      )}
      <IconButton
        icon="close"
        label={Strings.close}
        color={AppColors.white}
        raised
        onPress={close}
        style={[styles.close, { top, right }]}
      />
    </View>
  )
}

// A browser must not zoom the page under the fingers.
const noPageZoom = { touchAction: 'none' } as object

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', ...noPageZoom },
  dark: { backgroundColor: AppColors.black },
  strip: { flex: 1, flexDirection: 'row' },
  picture: { position: 'absolute', transform: [{ scale: 1 / detail }] },
  close: { position: 'absolute', padding: 16 },
})
