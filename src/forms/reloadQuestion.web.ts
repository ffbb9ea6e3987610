import { useEffect } from 'react'
import { useSteady } from '../utils/hooks'

/** Has the browser ask before the page is closed or loaded anew, unless it `isFree` to go by then. */
export const useReloadQuestion = (isAsked: boolean, isFree = () => false) => {
  const ask = useSteady((event: BeforeUnloadEvent) => {
    if (!isFree()) event.preventDefault()
  })
  useEffect(() => {
    if (!isAsked) return
    window.addEventListener('beforeunload', ask)
    return () => window.removeEventListener('beforeunload', ask)
  }, [isAsked, ask])
}
