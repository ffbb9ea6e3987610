import type { Update } from './types'

const scriptsOf = (page: Document) => [...page.scripts].map(script => script.getAttribute('src'))

/** Whether a reload would take away what is being typed: a form says so when the browser asks, other fields cannot. */
const isWriting = () =>
  !!(document.activeElement as HTMLInputElement | null)?.value ||
  !window.dispatchEvent(new Event('beforeunload', { cancelable: true }))

/** A host may go on giving out the page that names the missing file. */
const hasJustFollowed = () => Date.now() - Number(sessionStorage.followedAt ?? 0) < 60_000

export const update: Update = {
  // The host's page names other scripts by then. Otherwise nobody could follow a demand to update.
  isThere: async () => {
    const page = await fetch('/', { cache: 'no-store' }).then(
      reply => (reply.ok ? reply.text() : ''),
      () => '',
    )
    const running = scriptsOf(document)
    return scriptsOf(new DOMParser().parseFromString(page, 'text/html')).some(src => !running.includes(src))
  },
  open: async () => location.reload(),
  bring: async load => {
    try {
      return await load()
    } catch (error) {
      if (hasJustFollowed() || !(await update.isThere()) || isWriting()) throw error
      sessionStorage.followedAt = Date.now()
      location.reload()
      // Nobody is told of a failure meanwhile.
      return new Promise(() => {})
    }
  },
}
