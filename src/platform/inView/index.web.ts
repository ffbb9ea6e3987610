import type { WatchInView } from './types'

/** Frames that end between two pixels never show in full. */
const whole = 0.98

export const watchInView: WatchInView = (view, onChange) => {
  const observer = new IntersectionObserver(
    entries => {
      // While a video fills the screen, its frame may lie outside.
      if (document.fullscreenElement) return
      const { isIntersecting, intersectionRatio } = entries[entries.length - 1]
      onChange(!isIntersecting ? 'away' : intersectionRatio >= whole ? 'wholly' : 'partly')
    },
    { threshold: [0, whole] },
  )
  observer.observe(view as unknown as Element)
  return () => observer.disconnect()
}
