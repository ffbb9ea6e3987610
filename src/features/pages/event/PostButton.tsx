import { StyleSheet } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { StyleHelpers } from '../../../components/StyleHelpers'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { useAppDispatch } from '../../../store/AppStore'
import { writeOnPage } from '../../posts/composer/pageComposers'

/** Leads to the composer from an event, which has no tab for it. */
export const PostButton = ({ id }: { id: string }) => {
  const dispatch = useAppDispatch()
  return (
    <IconButton
      icon="create"
      label={Strings.newPost}
      color={AppColors.white}
      onPress={() => dispatch(writeOnPage('event', { id }, NavigationService.navigate))}
      style={styles.button}
    />
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 24,
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: AppColors.appTheme,
    ...StyleHelpers.parishCardShadow(),
  },
})
