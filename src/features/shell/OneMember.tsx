import { type ReactNode, useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Lost } from '../../lists/paging/Lost'
import { otherTabs } from '../../platform/otherTabs'
import { endHere, waitsFor } from '../../session/endSession'
import { useAppDispatch } from '../../store/AppStore'
import { put } from '../../store/actions'

/** The app of one member. Who signs in or out in another tab does so here, too: this one must not go on as before. */
export const OneMember = ({ children }: { children: ReactNode }) => {
  const dispatch = useAppDispatch()
  const [state, setState] = useState<'here' | 'gone' | 'lost'>('here')
  const reload = useCallback(() => void otherTabs.reload().catch(() => setState('lost')), [])
  useEffect(
    () =>
      otherTabs.onOtherMember(() => {
        // What waits here for its writer to sign in would get lost.
        if (waitsFor(otherTabs.kept('_id'))) return
        setState('gone')
        dispatch(endHere)
        reload()
      }),
    [dispatch, reload],
  )
  useEffect(() => otherTabs.onDone(id => dispatch(put('DROP_DRAFT', { id }))), [dispatch])
  if (state === 'here') return children
  return <View style={styles.page}>{state === 'lost' && <Lost alone retry={reload} />}</View>
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AppColors.white } })
