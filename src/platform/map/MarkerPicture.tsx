import { createContext, useContext, useState } from 'react'
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native'

/** Draws the marker around anew, on phones: they draw each once, before its pictures are there. */
export const Redraw = createContext<(() => void) | undefined>(undefined)

interface Props {
  source: ImageSourcePropType
  /** Shows when the picture is lost. */
  standIn?: ImageSourcePropType
  style?: StyleProp<ImageStyle>
}

/** A picture in a marker. The one of all other places ends the app when Android draws it into a map. */
export const MarkerPicture = ({ source, standIn = source, style }: Props) => {
  const redraw = useContext(Redraw)
  const [isLost, setIsLost] = useState(false)
  return (
    <Image
      source={isLost ? standIn : source}
      fadeDuration={0}
      onError={() => setIsLost(true)}
      onLoadEnd={redraw}
      style={style}
    />
  )
}
