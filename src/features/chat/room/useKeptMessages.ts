import { useEffect } from 'react'
import { useAppDispatch } from '../../../store/AppStore'
import { watch } from '../core/database'
import { watchLater } from '../core/inbox'
import { deliverKept } from './delivery'

/** Sends what found no connection as soon as there is one, whatever screen is open then. */
export const useKeptMessages = () => {
  const dispatch = useAppDispatch()
  useEffect(
    () => watchLater(() => watch<boolean>('.info/connected', isOnline => isOnline && dispatch(deliverKept))),
    [dispatch],
  )
}
