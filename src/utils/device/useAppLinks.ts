import { useEffect, useRef } from 'react'
import { AppState } from 'react-native'
import { appLinks, type LinkParameters } from '../../platform/appLinks'
import { log } from '../log'

/** The item whose link was followed last: the same link does not open it again. */
let followed = ''

/**
 * Follows the app link that led here, at once and when the app comes back to the front. `open` answers false
 * for a link that it leaves to a later screen.
 */
export const useAppLinks = (open: (link: LinkParameters) => unknown) => {
  const newest = useRef(open)
  newest.current = open
  useEffect(() => {
    let isOpen = true
    const follow = (link?: LinkParameters) => {
      if (!isOpen || !link?.id || link.id === followed) return
      if (newest.current(link) !== false) followed = link.id
    }
    const check = () => appLinks.latest().then(follow, error => log('The app link could not be read', error))
    check()
    const end = appLinks.subscribe(follow)
    const state = AppState.addEventListener('change', now => {
      if (now === 'active') check()
    })
    return () => {
      isOpen = false
      end()
      state.remove()
    }
  }, [])
}
