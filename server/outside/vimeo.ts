import { clip, hostedVideos } from '../videos'
import { html, page } from './html'
import type { Party } from './party'

const style = html`
  body { padding: 0; background: #000 }
  video { display: block; width: 100vw; height: 100vh; object-fit: contain }
`

/** The other video service: `video/<id>/config` tells where a video lies, `player?vid=<id>` plays it. */
export const vimeo: Party = ({ query, origin }, path) => {
  const [, id] = /^video\/(\d+)\/config$/.exec(path) ?? []
  const name = hostedVideos[id ?? (path === 'player' ? query.vid : '')]
  if (id && !name) return { status: 404, body: { title: 'Sorry', message: 'This video does not exist.' } }
  if (!name) return
  const { url, still } = clip(name)
  if (!id)
    return page('Video', html`<video src="${url}" poster="${still}" controls playsinline></video>`, { style })
  const progressive = [{ url: origin + url, width: 640, height: 360 }]
  return {
    body: { title: name, request: { files: { progressive } }, video: { thumbs: { base: origin + still } } },
  }
}
