import { useEffect, useRef, useState } from 'react'
import { type StringKey, Strings } from '../localization/Strings'
import { request, silent } from '../network/request'
import { useAppDispatch } from '../store/AppStore'
import { askFirst } from '../utils/ask'

/** `free` also for one that is held already. */
type NameState = 'free' | 'checking' | 'taken'

/** A user name, looked up when the typing pauses. */
export const useUserName = (stored: string, warning: StringKey, onChange: (name: string) => void) => {
  const dispatch = useAppDispatch()
  const [{ state, fault }, setAnswer] = useState<{ state?: NameState; fault?: string }>({
    state: stored ? 'free' : undefined,
  })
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
    if (username.length < 4)
      return setAnswer({ state: 'taken', fault: Strings.pleaseEnter + Strings.validUsername })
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
    // The server looks again when the form is saved.
    if (outcome === 'lost') return setAnswer({})
    setAnswer(
      outcome === 'ok'
        ? { state: 'free' }
        : { state: 'taken', fault: reply.msg || Strings.networkRequestFailed },
    )
  }
  const take = (typed: string) => {
    const name = typed === '@' ? '' : typed
    onChange(name)
    newest.current = name
    clearTimeout(timer.current)
    if (!name) return setAnswer({})
    if (name === stored) return setAnswer({ state: 'free' })
    setAnswer({ state: 'checking' })
    timer.current = setTimeout(() => check(name), 500)
  }
  return {
    state,
    /** Why the name cannot be had. */
    fault,
    change: (typed: string) => {
      const go = () => {
        isWarned.current = true
        take(typed)
      }
      askFirst(isWarned.current ? undefined : String(Strings[warning]), go, [Strings.cancel, Strings.ok])
    },
  }
}
