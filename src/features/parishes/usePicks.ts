import { useCallback, useState } from 'react'
import { idOf } from '../../lists/paging/useLiveRows'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import {
  type AnyParish,
  isOfDirectory,
  selectedParishFromMassTimes,
  selectedParishFromPewfold,
} from '../pages/ParishActions'

/**
 * What a member has picked, in that order; another tap takes a parish out again. The picks of the parish editor
 * are kept in the store until he signs out.
 */
export const usePicks = (start: AnyParish[] = [], isKept = false) => {
  const dispatch = useAppDispatch()
  const kept = useAppSelector(state => state.parishReducer.selectedParishList)
  const [own, setOwn] = useState(start)

  const toggle = useCallback(
    (parish: AnyParish) => {
      if (isKept)
        return dispatch(
          isOfDirectory(parish)
            ? selectedParishFromMassTimes({ item: parish })
            : selectedParishFromPewfold({ item: parish }),
        )
      setOwn(held => {
        const others = held.filter(pick => idOf(pick) !== idOf(parish))
        return others.length < held.length ? others : [...held, parish]
      })
    },
    [dispatch, isKept],
  )
  const picks: AnyParish[] = isKept ? kept.map(({ item }) => item as AnyParish) : own
  const isPicked = (parish: AnyParish) => picks.some(pick => idOf(pick) === idOf(parish))
  return { picks, toggle, isPicked, result: isKept ? kept : own }
}
export type Picks = ReturnType<typeof usePicks>
