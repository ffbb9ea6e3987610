import { RoundOutlineTextButton } from '../../components/TextButton'
import { Strings } from '../../localization/Strings'
import { openEdition, openEntity } from '../../navigation/openEntity'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { followsChurch } from '../../store/slices/parishReducer'
import { showWorking } from '../../utils/notices'
import { FollowButton } from '../pages/follow/FollowButton'
import { type AnyParish, isOfDirectory, parishRequest, sendParishChange } from '../pages/ParishActions'
import { ParishRow } from './ParishRow'

interface Props {
  parish: AnyParish
  /** Opens the parish where nothing else is given. */
  onPress?: () => void
  isPicked?: boolean
  /** Hears whether the user follows it from now on. */
  onFollowed?: (follows: boolean) => void
}

/** A parish of either source, to follow and to visit. */
export const FollowRow = ({ parish, onPress, isPicked, onFollowed }: Props) => {
  const dispatch = useAppDispatch()
  // The directory does not know whom the user follows.
  const isFollowed = useAppSelector(
    state => isOfDirectory(parish) && followsChurch(state.parishReducer.myParishIds, parish),
  )
  const known = isOfDirectory(parish) ? { ...parish, parishjoinstatus: isFollowed ? 2 : 0 } : parish
  // Who picks a parish may still be signing up, and looks only.
  const [open, kind] = onPress
    ? ([openEntity, 'fakeJoinParish'] as const)
    : ([openEdition, 'fakeJoinParishEdition'] as const)
  const visit = () =>
    isOfDirectory(parish)
      ? showWorking(dispatch(sendParishChange('joinParish', parishRequest(parish, 'visit'), kind)))
      : open('parish', parish._id)
  return (
    <ParishRow parish={parish} onPress={onPress ?? visit} isPicked={isPicked}>
      {onPress && (
        <RoundOutlineTextButton
          btnText={Strings.VISITPARISHPAGE}
          label={`${Strings.VISITPARISHPAGE}: ${parish.name}`}
          onPress={visit}
        />
      )}
      <FollowButton kind="parish" page={known} onFollowed={onFollowed} />
    </ParishRow>
  )
}
