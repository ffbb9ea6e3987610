import { useEffect } from 'react'
import { App } from '../../App'
import { logoAtRest, openingDone } from './openingSteps'

/** The same in a browser, where the picture stands in the page itself (public/index.html) and moves there. */
export function Opening() {
  useEffect(() => {
    const [rising] = document.getElementById('logo')?.getAnimations() ?? []
    const timer = setTimeout(logoAtRest.happened, 1500 - Number(rising?.currentTime ?? 1500))
    openingDone.then(() => document.getElementById('launch')?.remove())
    return () => clearTimeout(timer)
  }, [])
  return <App />
}
