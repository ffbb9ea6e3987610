import { memo, type SyntheticEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { appPictures, isPicPresent } from '../../utils/pictures/pictures'
import type { PictureProps } from './Picture'

const { unstable_createElement: createElement } = require('react-native-web')

/** The same in a browser, where a list of posts would feel the weight of a package for each of its pictures. */
export const Picture = memo(
  ({ source, kind = 'person', style, contentFit = 'cover', label, onLoadEnd, onSize }: PictureProps) => {
    const [lost, setLost] = useState<string>()
    const [tries, setTries] = useState(0)
    const address = typeof source === 'object' ? source?.uri : source
    const own = typeof source === 'string' ? isPicPresent(source) : !!address
    const shown = own && address !== lost ? address : appPictures[kind]
    const { width, height, aspectRatio } = StyleSheet.flatten(style) ?? {}
    const isSized = width !== undefined && (height !== undefined || aspectRatio !== undefined)
    const picture = createElement('img', {
      key: `${shown} ${tries}`,
      src: shown,
      alt: label ?? '',
      draggable: false,
      decoding: 'async',
      onLoad: ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
        onSize?.(currentTarget.naturalWidth, currentTarget.naturalHeight)
        onLoadEnd?.()
      },
      onError: () => {
        setLost(address as string)
        onLoadEnd?.()
        // Without a line, the one that stands in gets lost as well.
        const tryAgain = () => {
          setLost(undefined)
          setTries(tries + 1)
        }
        window.addEventListener('online', tryAgain, { once: true })
      },
      style: [styles.picture, isSized ? style : styles.filling, { objectFit: contentFit }],
    })
    return isSized ? picture : <View style={[style as object, styles.frame]}>{picture}</View>
  },
)

const styles = StyleSheet.create({
  picture: {
    display: 'block',
    boxSizing: 'border-box',
    flexShrink: 0,
    borderWidth: 0,
    borderStyle: 'solid',
  } as object,
  filling: { position: 'absolute', width: '100%', height: '100%' },
  frame: { overflow: 'hidden' },
})
