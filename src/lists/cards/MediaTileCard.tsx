import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture, type PictureSource } from '../../components/pictures/Picture'
import { StyleHelpers } from '../../components/StyleHelpers'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'

interface Props {
  mediaImg?: PictureSource
  title: string
  /** Draws the title in capitals over the picture. */
  showOverlay?: boolean
  tappable?: boolean
  tapHandler?: () => void
  /** Puts a delete button in place of the arrow. */
  deleteHandler?: () => void
  /** How much of a pressed card shows; the group pages' cards dim less. */
  pressedOpacity?: number
  style?: StyleProp<ViewStyle>
}

/** The large picture card of categories, videos and links. */
export const MediaTileCard = ({
  mediaImg,
  title,
  showOverlay,
  tappable,
  tapHandler,
  deleteHandler,
  pressedOpacity,
  style,
}: Props) => {
  const width = StyleHelpers.width(90)
  const picture = { width: width - 20, height: width / 2 - 20 }
  return (
    <View style={[styles.card, { width, minHeight: width / 2 + 30 }, style]}>
      <PlatformTouchable
        disabled={!tappable}
        onPress={tapHandler}
        pressedOpacity={pressedOpacity}
        accessibilityRole={tappable ? 'button' : undefined}
        accessibilityLabel={title}
        style={styles.touch}
      >
        <Picture source={mediaImg} kind="media" style={[styles.picture, picture]} />
        {showOverlay && (
          <View style={[styles.picture, styles.veil, picture]}>
            <Text style={styles.overlay}>{title.toUpperCase()}</Text>
          </View>
        )}
        <View style={[styles.row, deleteHandler && styles.besideDelete]}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          {tappable && !deleteHandler && <Icon name="chevron-forward" size={20} color={AppColors.appText} />}
        </View>
      </PlatformTouchable>
      {deleteHandler && (
        <IconButton
          icon="trash-outline"
          label={`${Strings.delete} ${title}`}
          size={20}
          color={AppColors.appRed}
          onPress={deleteHandler}
          style={styles.delete}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    marginHorizontal: 16,
    marginVertical: 8,
    borderRadius: 20,
    backgroundColor: AppColors.white,
    shadowColor: AppColors.appShadow,
    shadowOffset: { width: 1, height: 1 },
    shadowOpacity: 1,
    shadowRadius: 2,
    elevation: 2,
  },
  touch: { flexGrow: 1 },
  picture: { margin: 10, marginBottom: 0, borderRadius: 12.5 },
  veil: {
    position: 'absolute',
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.veil,
  },
  overlay: { ...text.large, color: AppColors.white, textAlign: 'center' },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingRight: 10 },
  besideDelete: { paddingRight: 32 },
  title: { ...text.small, flex: 1, marginHorizontal: 16 },
  delete: { position: 'absolute', right: 5, bottom: 5, width: 37.5, height: 30 },
})
