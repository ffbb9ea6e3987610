import { useState } from 'react'
import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { Strings } from '../localization/Strings'
import { AppColors } from './AppColors'
import { Modal } from './Modal'
import { Pressable } from './Pressable'
import { Picture } from './pictures/Picture'
import { StyleHelpers } from './StyleHelpers'
import { text } from './textStyles'

interface ProfileImageViewerProps {
  zoomImage: boolean
  profilePic?: string
  closeProfileImageViewer: () => void
  /** "square" or "Circle"; the frame is round for both. */
  imageFormat?: string
}

/** One profile picture, enlarged over the dimmed screen. A tap anywhere closes it. */
export const ProfileImageViewer = ({
  zoomImage,
  profilePic,
  closeProfileImageViewer,
}: ProfileImageViewerProps) => (
  <Modal
    transparent
    statusBarTranslucent
    animationType="fade"
    visible={zoomImage}
    onRequestClose={closeProfileImageViewer}
  >
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={Strings.close}
      onPress={closeProfileImageViewer}
      style={styles.dim}
    >
      <ProfileImage profilePic={profilePic} />
    </Pressable>
  </Modal>
)

const ProfileImage = ({ profilePic }: { profilePic?: string }) => {
  const [loading, setLoading] = useState(true)
  return (
    <View style={styles.frame}>
      <Picture source={profilePic} kind="person" onLoadEnd={() => setLoading(false)} style={styles.profile} />
      {loading && <ActivityIndicator size="small" color={AppColors.appTheme} style={styles.busy} />}
    </View>
  )
}

interface EmptyListProps {
  image?: ImageSourcePropType
  title?: string
  subtitle?: string
  customStyle?: StyleProp<ViewStyle>
  customImageStyle?: StyleProp<ImageStyle>
  customTextStyle?: StyleProp<TextStyle>
}

/** What a list shows in place of its rows when it has none. Also called as a plain function: no hooks here. */
export const EmptyListUI = ({
  image,
  title = Strings.OhhhMy,
  subtitle,
  customStyle,
  customImageStyle,
  customTextStyle,
}: EmptyListProps) => (
  <View style={[styles.empty, customStyle]}>
    <Image source={image} resizeMode="contain" style={[styles.emptyPicture, customImageStyle]} />
    <Text style={[styles.text, styles.title, customTextStyle]}>{title}</Text>
    <Text style={[styles.text, customTextStyle]}>{subtitle}</Text>
  </View>
)

const round = { width: 300, height: 300, borderRadius: 150 }

const styles = StyleSheet.create({
  dim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: AppColors.veil },
  frame: {
    ...round,
    backgroundColor: AppColors.line,
    shadowColor: AppColors.appShadow,
    shadowOffset: { width: 0, height: 6 },
    shadowOpacity: 1,
    shadowRadius: 6,
    elevation: 1,
  },
  profile: { ...round, borderWidth: 1, borderColor: AppColors.white },
  busy: { position: 'absolute', ...round },

  empty: {
    width: '100%',
    height: StyleHelpers.height(65),
    alignItems: 'center',
    justifyContent: 'center',
  },
  emptyPicture: { width: '100%', height: 170, marginBottom: 30 },
  text: { ...text.small, width: '100%', paddingHorizontal: 8, marginBottom: 8, textAlign: 'center' },
  title: text.title,
})
