import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { MoreActions } from '../../../components/sheets/ActionSheetKit'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { type PageKind, pageKinds } from '../../../records/pageKinds'
import type { usePhoto } from '../../../utils/pictures/usePhoto'

type Photo = ReturnType<typeof usePhoto>

interface SlotProps {
  photo: Photo
  label: string
  standIn: Parameters<typeof Picture>[0]['kind']
  style: object
}

/** A picture to tap and replace. */
const Slot = ({ photo, label, standIn, style }: SlotProps) => (
  <MoreActions
    actions={photo.actions}
    customButton={open => (
      <PlatformTouchable accessibilityLabel={label} disabled={photo.isUploading} onPress={open} style={style}>
        <Picture source={photo.shown} kind={standIn} style={styles.picture} />
        <View style={[styles.sign, photo.shown && !photo.isUploading ? styles.corner : styles.cover]}>
          {photo.isUploading ? (
            <ActivityIndicator color={AppColors.white} />
          ) : (
            <Icon name="camera" color={AppColors.white} />
          )}
          {!photo.shown && <Text style={styles.label}>{label}</Text>}
        </View>
      </PlatformTouchable>
    )}
  />
)

/** The pictures of a page: a banner, and over its lower edge the picture by which it is known. */
export const PagePictures = ({
  kind,
  picture,
  banner,
}: {
  kind: PageKind
  picture: Photo
  banner?: Photo
}) => (
  <View>
    {banner && (
      <Slot
        photo={banner}
        label={Strings.uploadBanner}
        standIn={kind === 'event' ? 'media' : `${kind}Banner`}
        style={styles.banner}
      />
    )}
    <Slot
      photo={picture}
      label={Strings.uploadProfile}
      standIn={pageKinds[kind].standIn}
      style={[styles.square, banner ? styles.over : styles.alone]}
    />
  </View>
)

const styles = StyleSheet.create({
  banner: { width: '100%', height: 200, overflow: 'hidden', backgroundColor: AppColors.line },
  square: {
    alignSelf: 'center',
    width: 120,
    height: 120,
    borderRadius: 20,
    borderWidth: 4,
    borderColor: AppColors.white,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  over: { marginTop: -60 },
  alone: { marginTop: 20 },
  picture: { width: '100%', height: '100%' },
  sign: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: AppColors.veil,
  },
  cover: { top: 0, right: 0, bottom: 0, left: 0 },
  corner: { right: 8, bottom: 8, width: 34, height: 34, borderRadius: 17 },
  label: { ...text.smallBold, color: AppColors.white, textAlign: 'center' },
})
