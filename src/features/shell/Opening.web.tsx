import { useEffect } from 'react'
import { App } from '../../App'
import { logoAtRest, openingDone } from '../../navigation/openingSteps'

/** The same in a browser, where the picture stands in the page itself (public/index.html) and moves there. */
export function Opening() {
  useEffect(() => {
    const [rising] = document.getElementById('logo')?.getAnimations() ?? []
    // Its own clock stands still while the page is busy.
    const now = performance.now()
    const rest = rising ? Number(rising.startTime ?? now) + 1500 : now
    const timer = setTimeout(logoAtRest.happened, rest - now)
    openingDone.then(() => document.getElementById('launch')?.remove())
    return () => clearTimeout(timer)
  }, [])
  return <App />
}
