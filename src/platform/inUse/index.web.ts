import type { InUse } from './types'

const changes = ['focus', 'blur'] as const

export const inUse: InUse = {
  // On a computer a window may stand in sight for hours beside the one in which somebody works.
  isNow: () => document.hasFocus(),
  watch: tell => {
    for (const change of changes) window.addEventListener(change, tell)
    return () => {
      for (const change of changes) window.removeEventListener(change, tell)
    }
  },
}
