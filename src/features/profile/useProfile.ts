import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import type { AppNavigation } from '../../navigation/ScreenProps'
import type { Answer } from '../../network/request'
import { type ProfileRecord, profileFrom } from '../../records/ProfileRecord'
import { useAppDispatch } from '../../store/AppStore'
import { useAppEvent } from '../../utils/hooks'
import type { ProfileForm } from './profileForm'

/** A friend won or lost counts at once. */
const changed = (person: ProfileRecord, changes: Partial<ProfileRecord>): ProfileRecord => {
  const next = { ...person, ...changes }
  const won = Number(!!next.friendStatus) - Number(!!person.friendStatus)
  return won && 'totalFriend' in person ? { ...next, totalFriend: (person.totalFriend ?? 0) + won } : next
}

/** The person whom a profile is about. The screen keeps the record: other profiles may be opened over it. */
export const useProfile = (
  { load: ask, known }: Pick<ProfileForm, 'load' | 'known'>,
  id: string,
  navigation: AppNavigation,
) => {
  const dispatch = useAppDispatch()
  const [person, setPerson] = useState(known)
  const [failure, setFailure] = useState<Answer>()

  const load = useCallback(async () => {
    setFailure(undefined)
    const answer = await dispatch(ask(id, navigation))
    const { outcome, reply } = answer
    if (outcome === 'late') return
    const record = outcome === 'ok' && reply.response
    if (record) setPerson(profileFrom(record))
    // What is refused now may have been open before.
    if (outcome === 'refused') setPerson(known)
    setFailure(record ? undefined : answer)
  }, [dispatch, ask, known, id, navigation])
  useFocusEffect(
    useCallback(() => {
      load()
    }, [load]),
  )
  // A covered profile asks when it returns.
  const reload = () => {
    if (navigation.isFocused()) load()
  }
  // Where nobody is known yet, the screen tells, and asks by itself.
  useAppEvent(person && failure?.outcome === 'lost' ? 'cameOnline' : undefined, reload)
  useAppEvent('recordChanged', ({ id: about, changes }) => {
    if (about === id) setPerson(held => held && changed(held, changes))
  })
  useAppEvent('reloadUserList', reload)
  return { person, failure, load }
}
