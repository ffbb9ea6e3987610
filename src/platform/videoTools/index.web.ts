import { forgetPlaces } from './places'
import type { VideoTools } from './types'

export const videoTools: VideoTools = {
  still: uri =>
    new Promise((resolve, reject) => {
      const video = document.createElement('video')
      const fail = () => reject(new Error('The browser cannot show this video'))
      video.onerror = fail
      // A video that has only been loaded has nothing to draw yet.
      video.onloadeddata = () => {
        video.currentTime = 0.01
      }
      video.onseeked = () => {
        const canvas = document.createElement('canvas')
        canvas.width = video.videoWidth
        canvas.height = video.videoHeight
        canvas.getContext('2d')?.drawImage(video, 0, 0)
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
