import { forgetPlaces } from './places'
import type { VideoTools } from './types'

export const videoTools: VideoTools = {
  still: uri =>
    new Promise((resolve, reject) => {
      const video = document.createElement('video')
      const fail = () => reject(new Error('The browser cannot show this video'))
      video.onerror = fail
      // A video that has only been loaded has nothing to draw yet.
      video.onloadedmetadata = () => {
        video.currentTime = 0.01
      }
      let tries = 0
      video.onseeked = function draw() {
        const canvas = document.createElement('canvas')
        canvas.width = video.videoWidth
        canvas.height = video.videoHeight
        const brush = canvas.getContext('2d')
        brush?.drawImage(video, 0, 0)
        // Safari may be there before it has a picture, and leaves the canvas clear.
        if (!brush?.getImageData(0, 0, 1, 1).data[3] && tries++ < 100) return requestAnimationFrame(draw)
        canvas.toBlob(blob => (blob ? resolve(URL.createObjectURL(blob)) : fail()), 'image/jpeg', 0.8)
      }
      video.muted = true
      video.playsInline = true
      video.preload = 'auto'
      video.src = uri
    }),
  withoutPlace: async uri => {
    const file = await (await fetch(uri)).blob()
    const parts: BlobPart[] = []
    let done = 0
    await forgetPlaces({
      size: file.size,
      read: async (at, length) => new Uint8Array(await file.slice(at, at + length).arrayBuffer()),
      write(at, bytes) {
        parts.push(file.slice(done, at), bytes)
        done = at + bytes.length
      },
    })
    if (!parts.length) return uri
    return URL.createObjectURL(new Blob([...parts, file.slice(done)], { type: file.type }))
  },
  compress: async uri => uri,
  beginning: async () => undefined,
}
