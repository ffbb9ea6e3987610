import { useEffect, useRef, useState } from 'react'
import { type StringKey, Strings } from '../../../localization/Strings'
import { request, silent, toastMessage } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import { showDialog, toast } from '../../../utils/notices'
import { makeValidUsername } from '../../../utils/texts'

/** `free` also for one that the page has already. */
export type NameState = 'free' | 'checking' | 'taken'

const askFor = (text: string, onYes: () => void, onNo?: () => void) =>
  showDialog({
    text,
    buttons: [
      { text: Strings.cancel, isCancel: true, onPress: onNo },
      { text: Strings.ok, onPress: onYes },
    ],
  })

/** The user name of a page, made valid while it is typed and looked up when the typing pauses. */
export const usePageUserName = (stored: string, warning: StringKey, onChange: (name: string) => void) => {
  const dispatch = useAppDispatch()
  const [state, setState] = useState<NameState>(stored ? 'free' : 'taken')
  const isWarned = useRef(!stored)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const newest = useRef<string>(undefined)
  useEffect(
    () => () => {
      newest.current = undefined
      clearTimeout(timer.current)
    },
    [],
  )

  /** Only the answer to the name that still stands there counts. */
  const check = async (username: string) => {
    const { outcome, reply } = await dispatch(
      request('checkUserName', {
        via: 'open',
        method: 'GET',
        query: { username },
        loader: 'none',
        ...silent,
      }),
    )
    if (newest.current !== username) return
    setState(outcome === 'ok' ? 'free' : 'taken')
    if (outcome === 'ok') toast(Strings.usernameAvailable)
    else toastMessage(reply)
  }
  const take = (typed: string) => {
    const valid = makeValidUsername(typed)
    const name = valid.length > 1 ? valid : ''
    onChange(name)
    newest.current = name
    clearTimeout(timer.current)
    if (name === stored && stored) return setState('free')
    if (name.length < 4) return setState('taken')
    setState('checking')
    timer.current = setTimeout(() => check(name), 500)
  }
  return {
    state,
    change: (typed: string) => {
      if (isWarned.current) return take(typed)
      askFor(String(Strings[warning]), () => {
        isWarned.current = true
        take(typed)
      })
    },
  }
}
