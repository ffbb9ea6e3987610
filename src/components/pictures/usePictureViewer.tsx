import { useState } from 'react'
import { ImageZoomViewer, type ZoomImage } from './ImageZoomViewer'

/** How a screen shows one of its pictures large: `view` opens it, `viewer` is what the screen draws for it. */
export const usePictureViewer = () => {
  const [images, setImages] = useState<ZoomImage[]>([])
  const [isViewing, setIsViewing] = useState(false)
  return {
    view: (image: ZoomImage) => {
      setImages([image])
      setIsViewing(true)
    },
    viewer: <ImageZoomViewer visible={isViewing} images={images} closeModal={() => setIsViewing(false)} />,
  }
}
