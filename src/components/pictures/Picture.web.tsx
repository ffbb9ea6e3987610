import { memo, useState } from 'react'
import { View } from 'react-native'
import { appPictures, isPicPresent } from '../../utils/pictures/pictures'
import type { PictureProps } from './Picture'

/** The same in a browser, where a list of posts would feel the weight of a package for each of its pictures. */
export const Picture = memo(
  ({ source, kind = 'person', style, contentFit = 'cover', label, onLoadEnd, onSize }: PictureProps) => {
    const [lost, setLost] = useState<string>()
    const address = typeof source === 'object' ? source?.uri : source
    const own = typeof source === 'string' ? isPicPresent(source) : !!address
    const shown = own && address !== lost ? address : appPictures[kind]
    return (
      <View style={[style as object, { overflow: 'hidden' }]}>
        <img
          key={shown}
          src={shown as string}
          alt={label ?? ''}
          draggable={false}
          decoding="async"
          onLoad={({ currentTarget }) => {
            onSize?.(currentTarget.naturalWidth, currentTarget.naturalHeight)
            onLoadEnd?.()
          }}
          onError={() => {
            setLost(address as string)
            onLoadEnd?.()
          }}
          style={{ position: 'absolute', width: '100%', height: '100%', objectFit: contentFit }}
        />
      </View>
    )
  },
)
