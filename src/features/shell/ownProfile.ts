import { useReducer, useState } from 'react'
import { AppSingleToken } from '../../session/AppSingleToken'
import type { ServerRecord } from '../../types'
import { useAppEvent } from '../../utils/hooks'
import { log } from '../../utils/log'

declare module '../../utils/AppEventBus' {
  interface AppEvents {
    reloadUserBadge: undefined
    /** The signed-in user's own record, edited. */
    updateProfileData: ServerRecord
  }
}

/** The name of the user's own parish, from the JSON text of all that the user follows. */
export const defaultParish = (): string => {
  if (!AppSingleToken.parish) return ''
  try {
    const parishes: ServerRecord[] = JSON.parse(AppSingleToken.parish)
    const name = parishes.findLast(parish => parish.default)?.name ?? ''
    return name.length > 30 ? `${name.slice(0, 30)}...` : name
  } catch (error) {
    log('The own parish could not be read', error)
    return ''
  }
}

/** The signed-in user, kept up to date while a menu is open. */
export const useOwnProfile = () => {
  const [edited, setEdited] = useState<ServerRecord>({})
  const [, redraw] = useReducer(count => count + 1, 0)
  useAppEvent('reloadUserBadge', redraw)
  useAppEvent('updateProfileData', (profile: ServerRecord) => {
    Object.assign(AppSingleToken, { name: profile.name, profilePic: profile.profilePic })
    setEdited(held => ({ ...held, ...profile }))
  })
  const { name, prefix, suffix, firstName, lastName, profilePic } = AppSingleToken
  return { name, prefix, suffix, firstName, lastName, profilePic, ...edited }
}
