import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { RoundOutlineTextButton, RoundTextButton } from '../../../components/TextButton'
import { idOf } from '../../../lists/paging/useLiveRows'
import { Strings } from '../../../localization/Strings'
import { forMembers } from '../../../navigation/visitors'
import { pageKinds, pageName } from '../../../records/pageKinds'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { askFirst } from '../../../utils/ask'
import { followPage } from './followPage'
import { type FollowKind, followState, running } from './followState'
import { leaveQuestion } from './leaveQuestion'

/** Where the user stands to a page, and how to change it. */
const useFollow = (kind: FollowKind, page: ServerRecord) => {
  const dispatch = useAppDispatch()
  const { question, texts } = pageKinds[kind].follow!
  const state = followState(
    kind,
    page,
    useAppSelector(all => running[kind](all).includes(idOf(page))),
  )
  const send = () => dispatch(followPage(kind, page, state === 'none'))
  const asked = leaveQuestion(kind, page, question && `${Strings[question]} "${pageName(kind, page)}"?`)
  return {
    state,
    text: state && state !== 'busy' ? Strings[texts[state]] : '',
    change: forMembers(() => askFirst(state === 'following' ? asked : undefined, send)),
  }
}

interface Props {
  kind: FollowKind
  /** A row of a list, or the page's own record. */
  page: ServerRecord
  /** Stands beside the name. */
  isInRow?: boolean
}

/** Follows a page, or leaves it. Nothing shows where the user can do neither. */
export const FollowButton = ({ kind, page, isInRow }: Props) => {
  const { state, text, change } = useFollow(kind, page)
  if (!state) return null
  const { short } = pageKinds[kind].follow ?? {}
  const Button = state === 'none' ? RoundTextButton : RoundOutlineTextButton
  return (
    <View style={[styles.area, !isInRow && styles.wide]}>
      {state === 'busy' ? (
        <ActivityIndicator color={AppColors.appTheme} />
      ) : (
        <Button
          btnText={isInRow && short && state === 'none' ? String(Strings[short]) : text}
          label={`${text} ${pageName(kind, page)}`}
          disabled={state === 'pending'}
          onPress={change}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  /** As large as the button while the sign of a request stands in its place. */
  area: { minWidth: 84, minHeight: 40, justifyContent: 'center' },
  wide: { minWidth: 104 },
})
