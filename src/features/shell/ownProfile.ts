import { useReducer } from 'react'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import { put } from '../../store/actions'
import { take } from '../../store/moves/fields'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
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

const shownOfPeople = ['name', 'firstName', 'lastName', 'prefix', 'suffix', 'username', 'profilePic', 'badge']

/** Whatever shows the user's old name or picture shows the new one as soon as it is saved. */
export const useNewNameEverywhere = () => {
  const dispatch = useAppDispatch()
  useAppEvent('updateProfileData', profile => {
    const known = shownOfPeople.filter(field => profile[field] !== undefined)
    const changes = take(profile, known)
    dispatch(put('EDIT_MY_PROFILE', { _id: AppSingleToken._id, ...changes }))
    AppEventBus.emit('recordChanged', { id: AppSingleToken._id, changes })
  })
}

/** The signed-in user, drawn anew when something of it changes while a menu is open. */
export const useOwnProfile = () => {
  const [, redraw] = useReducer(count => count + 1, 0)
  useAppEvent('reloadUserBadge', redraw)
  useAppEvent('updateProfileData', redraw)
  return AppSingleToken
}
