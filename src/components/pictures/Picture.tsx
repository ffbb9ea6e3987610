import { Image, type ImageContentFit, type ImageStyle } from 'expo-image'
import { memo, useState } from 'react'
import type { StyleProp } from 'react-native'
import { type AppPicture, appPictures, isPicPresent } from '../../utils/pictures/pictures'

/** An address, a picture of the app, or a picked file. */
export type PictureSource = string | number | { uri?: string } | null

export interface PictureProps {
  source?: PictureSource
  /** What stands in while the picture loads, and when there is none. */
  kind?: AppPicture
  style?: StyleProp<ImageStyle>
  contentFit?: ImageContentFit
  /** Says what the picture shows; without it, it is decoration. */
  label?: string
  onLoadEnd?: () => void
  /** Hears how large the picture is. */
  onSize?: (width: number, height: number) => void
}

const usable = (source?: PictureSource) =>
  typeof source === 'string' ? isPicPresent(source) : typeof source === 'number' || !!source?.uri

/** A picture from the server that never leaves a hole: one that is missing or lost shows a stand-in. */
export const Picture = memo(
  ({ source, kind = 'person', style, contentFit = 'cover', label, onLoadEnd, onSize }: PictureProps) => {
    const [lost, setLost] = useState<PictureSource>()
    const standIn = appPictures[kind]
    const address = typeof source === 'object' ? source?.uri : source
    const shown = usable(source) && address !== lost
    return (
      <Image
        source={shown ? address : standIn}
        placeholder={shown ? standIn : undefined}
        placeholderContentFit="cover"
        contentFit={contentFit}
        recyclingKey={String(shown ? address : kind)}
        transition={150}
        onError={() => setLost(address)}
        onLoad={onSize && (({ source: { width, height } }) => onSize(width, height))}
        onLoadEnd={onLoadEnd}
        accessible={!!label}
        accessibilityLabel={label}
        style={style}
      />
    )
  },
)
