import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { Pressable } from '../../../components/Pressable'
import { Picture } from '../../../components/pictures/Picture'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch } from '../../../store/AppStore'
import { isPlatformIOS } from '../../../utils/layout'
import { newsfeedVideosUnmuted } from '../NewsFeedActions'

interface Props {
  source?: string
  /** The player behind it is on its way. */
  isLoading?: boolean
  onPress: () => void
}

/** The still of a video that does not play yet, over the whole frame. */
export const VideoStill = ({ source, isLoading, onPress }: Props) => {
  const dispatch = useAppDispatch()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={Strings.play}
      onPress={() => {
        // Until somebody asks for one, videos are silent there.
        if (isPlatformIOS) dispatch(newsfeedVideosUnmuted())
        onPress()
      }}
      style={styles.frame}
    >
      <Picture source={source} kind="media" style={StyleSheet.absoluteFill} />
      <View style={styles.veil}>
        {isLoading ? (
          <ActivityIndicator size="small" color={AppColors.white} />
        ) : (
          <View style={styles.play}>
            <Icon name="play" size={28} color={AppColors.white} style={styles.arrow} />
          </View>
        )}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.black },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.12)',
  },
  play: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.veil,
  },
  // The triangle's weight lies left of its middle.
  arrow: { marginLeft: 4 },
})
