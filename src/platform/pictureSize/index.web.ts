import type { SizeOf } from './types'

/** A file begins with its size: the browser knows it long before the picture has arrived. */
export const sizeOf: SizeOf = address =>
  new Promise((tell, fail) => {
    const picture = new Image()
    const end = () => {
      clearInterval(timer)
      tell({ width: picture.naturalWidth, height: picture.naturalHeight })
    }
    const timer = setInterval(() => picture.naturalWidth && end(), 30)
    picture.onload = end
    picture.onerror = () => {
      clearInterval(timer)
      fail(new Error('There is no such picture'))
    }
    picture.src = address
  })
