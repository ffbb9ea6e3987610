import { useEffect, useRef } from 'react'
import { AppState } from 'react-native'
import { appLinks, type LinkParameters } from '../platform/appLinks'
import { AppSingleToken } from '../session/AppSingleToken'
import { log } from '../utils/log'

/**
 * The links that were followed last: each opens its item once, until it is tapped again. What a visitor has looked at
 * opens once more behind the sign-in.
 */
const followed: { byVisitor?: LinkParameters; byMember?: LinkParameters } = {}
/** What a visitor went on to from there, and looked at last. */
let lastSeen: LinkParameters | undefined

/** Opens this to the member that a visitor becomes, in place of what the link leads to. */
export const openToMember = (link: LinkParameters) => {
  lastSeen = link
}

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
      const isMember = !!AppSingleToken._id
      if (!isOpen || !link?.id || link === followed[isMember ? 'byMember' : 'byVisitor']) return
      const shown = (isMember && lastSeen) || link
      lastSeen = undefined
      if (newest.current(shown) === false) return
      followed.byVisitor = link
      if (!isMember) return
      followed.byMember = link
      appLinks.forget()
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
