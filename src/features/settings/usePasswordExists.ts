import { useCallback, useEffect, useState } from 'react'
import { request, silent } from '../../network/request'
import { useAppDispatch } from '../../store/AppStore'
import { useAppEvent } from '../../utils/hooks'

/** Whether the account has a password, unlike many that came by a social sign-in. Nothing until the server has told. */
export const usePasswordExists = (known?: boolean | null) => {
  const dispatch = useAppDispatch()
  const [exists, setExists] = useState(known ?? null)
  const check = useCallback(async () => {
    const { reply } = await dispatch(request('checkPassword', { body: {}, loader: 'none', ...silent }))
    setExists(held => reply.response?.passwordExists ?? held)
  }, [dispatch])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what is not known at first is asked for
  useEffect(() => {
    if (exists === null) check()
  }, [check])
  useAppEvent('passwordChecker', check)
  return exists
}
