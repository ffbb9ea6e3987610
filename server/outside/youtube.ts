import { chance } from '../chance'
import { scene } from '../pictures/pictures'
import { scenes } from '../pictures/scenes'
import { clip } from '../videos'
import { html, page } from './html'
import type { Party } from './party'

const clips = ['candles', 'lake']

/** Why a video does not play, by the start of its id; the numbers are those that the player reports. */
const failures: Record<string, number> = { invalid: 2, broken: 5, missing: 100, private: 101 }

const style = html`
  body { padding: 0; background: #000 }
  video { display: block; width: 100vw; height: 100vh; object-fit: contain }
`

/**
 * The player speaks with the page around it in JSON texts. It hears {event: "listening"} and
 * {event: "command", func, args}, and tells {event: "onReady" | "onStateChange" | "onError" | "infoDelivery", info}.
 */
const script = html`
  const video = document.querySelector('video')
  const wanted = new URLSearchParams(location.search)
  const failure = Number(document.body.firstElementChild.dataset.failure)
  const tell = (event, info = null) => {
    const text = JSON.stringify({ event, info })
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text)
    else if (parent !== window) parent.postMessage(text, '*')
  }
  const begin = () => {
    if (failure) return tell('onError', failure)
    if (video.readyState) tell('onReady')
  }
  const progress = () => tell('infoDelivery', { currentTime: video.currentTime, duration: video.duration })
  const commands = {
    playVideo: () => video.play().catch(() => {}),
    pauseVideo: () => video.pause(),
    stopVideo: () => { video.pause(); video.currentTime = 0 },
    mute: () => { video.muted = true },
    unMute: () => { video.muted = false },
    setVolume: percent => { video.volume = percent / 100 },
    setPlaybackRate: rate => { video.playbackRate = rate },
    seekTo: seconds => { video.currentTime = seconds },
  }
  const on = { loadedmetadata: begin, timeupdate: progress, error: () => tell('onError', 5) }
  const states = { ended: 0, playing: 1, pause: 2, waiting: 3 }
  for (const name in states) on[name] = () => tell('onStateChange', states[name])
  for (const name in on) video.addEventListener(name, on[name])
  addEventListener('message', ({ data }) => {
    let message
    try { message = JSON.parse(data) } catch { return }
    if (message.event === 'listening') begin()
    if (message.event === 'command') commands[message.func]?.(...(message.args || []))
  })

  video.muted = wanted.get('mute') === '1'
  video.loop = wanted.get('loop') === '1'
  video.controls = wanted.get('controls') !== '0'
  if (failure) begin()
  else {
    video.src = video.dataset.src
    video.currentTime = Number(wanted.get('start'))
    if (wanted.get('autoplay') === '1') commands.playVideo()
  }
`

/** Still frames and a player for videos of the outside video site. Every id has a video. */
export const youtube: Party = (_, path) => {
  const [, id] = /^(?:vi\/([\w-]+)\/0\.jpg|embed\/([\w-]+))$/.exec(path)?.filter(Boolean) ?? []
  if (!id) return
  const luck = chance(id)
  const still = scene(luck.pick(Object.keys(scenes)), id)
  if (path.startsWith('vi/'))
    return { status: 302, type: 'text/plain', headers: { Location: still }, body: '' }
  const failure = Object.keys(failures).find(start => id.startsWith(start))
  const { url } = clip(luck.pick(clips))
  return page(
    'Video',
    html`<video playsinline poster="${still}" data-src="${url}" data-failure="${failure ? failures[failure] : 0}"></video>
      <script>${script}</script>`,
    { style },
  )
}
