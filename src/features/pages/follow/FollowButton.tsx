import { StyleSheet, View } from 'react-native'
import { PillButton } from '../../../components/TextButton'
import { Strings } from '../../../localization/Strings'
import { forMembers } from '../../../navigation/visitors'
import { pageKinds, pageName } from '../../../records/pageKinds'
import { idOf } from '../../../records/recordChange'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import { askFirst } from '../../../utils/ask'
import { useAppEvent } from '../../../utils/hooks'
import { askJoined, followPage } from './followPage'
import { type Followed, type FollowKind, followState, running } from './followState'
import { leaveQuestion } from './leaveQuestion'

interface Props {
  kind: FollowKind
  /** A row of a list, or the page's own record. */
  page: Followed
  /** Stands beside the name. */
  isInRow?: boolean
  /** Hears whether the user follows the page from now on. */
  onFollowed?: (follows: boolean) => void
}

/** Where the user stands to a page, and how to change it. */
const useFollow = ({ kind, page, onFollowed }: Props) => {
  const dispatch = useAppDispatch()
  const { question, texts } = pageKinds[kind].follow!
  const state = followState(kind, page)
  // A new notice may tell of the administrator's answer.
  useAppEvent(state === 'pending' ? 'notificationCountChanged' : undefined, () => {
    if (page._id) dispatch(askJoined(kind, page._id))
  })
  const send = async () => {
    const follows = state === 'none'
    const { outcome } = await dispatch(followPage(kind, page, follows))
    if (outcome === 'ok') onFollowed?.(follows)
  }
  const asked = leaveQuestion(kind, page, question && `${Strings[question]} "${pageName(kind, page)}"?`)
  return {
    state,
    isBusy: useAppSelector(all => running[kind](all).some(id => id === idOf(page))),
    text: state ? Strings[texts[state]] : '',
    change: forMembers(() => askFirst(state === 'following' ? asked : undefined, send)),
  }
}

/** Follows a page, or leaves it. Nothing shows where the user can do neither. */
export const FollowButton = (props: Props) => {
  const { kind, page, isInRow } = props
  const { state, isBusy, text, change } = useFollow(props)
  if (!state) return null
  const { short, texts } = pageKinds[kind].follow!
  const faceOf = (one: typeof state & string) => ({
    look: one === 'none' ? ('purple' as const) : ('greyLine' as const),
    btnText: String(Strings[isInRow && short && one === 'none' ? short : texts[one]]),
  })
  return (
    <View style={[styles.area, !isInRow && styles.wide]}>
      <PillButton
        {...faceOf(state)}
        faces={(['none', 'pending', 'following'] as const).map(faceOf)}
        label={`${text} ${pageName(kind, page)}`}
        disabled={state === 'pending'}
        isBusy={isBusy}
        onPress={change}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { minWidth: 84, minHeight: 40, justifyContent: 'center' },
  wide: { minWidth: 104 },
})
