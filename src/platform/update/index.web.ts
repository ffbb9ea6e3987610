import type { Update } from './types'

const scriptsOf = (page: Document) => [...page.scripts].map(script => script.getAttribute('src'))

export const update: Update = {
  // The host's page names other scripts by then. Otherwise nobody could follow a demand to update.
  isThere: async () => {
    const page = await fetch('/', { cache: 'no-store' }).then(
      reply => reply.text(),
      () => '',
    )
    const running = scriptsOf(document)
    return scriptsOf(new DOMParser().parseFromString(page, 'text/html')).some(src => !running.includes(src))
  },
  open: async () => location.reload(),
  follow: async () => {
    const isBehind = await update.isThere()
    if (isBehind) location.reload()
    return isBehind
  },
}
