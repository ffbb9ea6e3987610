import { useCallback, useState } from 'react'
import { idOf } from '../../records/recordChange'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import {
  type AnyParish,
  isOfDirectory,
  selectedParishFromMassTimes,
  selectedParishFromPewfold,
} from '../pages/ParishActions'

const has = (picks: AnyParish[], parish: AnyParish) => picks.some(pick => idOf(pick) === idOf(parish))
const withPick = (picks: AnyParish[], parish: AnyParish, isPicked: boolean) => {
  if (has(picks, parish) === isPicked) return picks
  return isPicked ? [...picks, parish] : picks.filter(pick => idOf(pick) !== idOf(parish))
}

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
      setOwn(held => withPick(held, parish, !has(held, parish)))
    },
    [dispatch, isKept],
  )
  /** Whoever follows a parish where he is asked for his own means this one. */
  const follow = (parish: AnyParish, follows: boolean) => setOwn(held => withPick(held, parish, follows))
  const picks: AnyParish[] = isKept ? kept.map(({ item }) => item) : own
  const isPicked = (parish: AnyParish) => has(picks, parish)
  return { picks, toggle, follow, isPicked, result: isKept ? kept : own }
}
export type Picks = ReturnType<typeof usePicks>
