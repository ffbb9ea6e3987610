import { useContext } from 'react'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { tabColours } from '../../components/tabs/TabIcon'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { OpenEdition } from '../../navigation/OpenEdition'
import type { ParamsOf } from '../../navigation/RouteParams'
import { AppStateStore } from '../../store/AppStateStore'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { type ComposerPage, writeOnPage } from '../posts/composer/pageComposers'

const { navigate } = NavigationService

const writeOnMyWall = (): AppThunk => () => navigate('NewsPost', { id: AppStateStore.parishId })

interface Props {
  /** Prepares the composer and opens it. */
  write: (edition: ParamsOf<'LandingPage'>) => AppThunk
  /** The composer's tab is the current one. */
  isActive?: boolean
  disabled?: boolean
}

const ComposeButton = ({ write, isActive, disabled }: Props) => {
  const dispatch = useAppDispatch()
  const edition = useContext(OpenEdition)
  return (
    <PlatformTouchable
      accessibilityLabel={Strings.post}
      disabled={disabled}
      hitSlop={12}
      onPress={() => dispatch(write(edition))}
    >
      <Icon name="add-circle" size={25} color={isActive ? tabColours.current : AppColors.appTheme} />
    </PlatformTouchable>
  )
}

const writeOn = (kind: ComposerPage, composer?: 'NewsPost') => (edition: ParamsOf<'LandingPage'>) =>
  writeOnPage(kind, edition, navigate, composer)
const editPost = (): AppThunk => () => navigate('EditNewsPost')

export const AddPostTabButton = () => <ComposeButton write={writeOnMyWall} />
export const PostOnMyWallButton = () => <ComposeButton write={writeOnMyWall} isActive />
export const AddGroupPostIcon = () => <ComposeButton write={writeOn('group')} />
export const AddGroupPostIconActive = () => <ComposeButton write={writeOn('group', 'NewsPost')} isActive />
export const AddBusinessPostIcon = () => <ComposeButton write={writeOn('business')} />
export const AddParishPostIcon = () => (
  <ComposeButton
    write={writeOn('parish')}
    disabled={!useAppSelector(state => state.parishReducer.parishDetail)}
  />
)
/** The account of a parish has no wall. */
export const ParishComposerButton = () =>
  useContext(OpenEdition).isParishLogin ? (
    <ComposeButton write={writeOn('parish')} isActive />
  ) : (
    <PostOnMyWallButton />
  )
export const EditPostTabIcon = () => <ComposeButton write={editPost} />
export const EditPostTabIconActive = () => <ComposeButton write={editPost} isActive />
