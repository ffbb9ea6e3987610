import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Picture } from '../../../components/pictures/Picture'
import { mostInBars, text, textScale } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import { pageKinds } from '../../../records/pageKinds'
import type { Place } from './publishing/drafts'
import { kindOf } from './publishing/postBody'
import { placeWith } from './useTargets'

interface Props extends Place {
  /** Hears of the pages that are left, when the member may take some away. */
  onPlace?: (place: Place) => void
}

/** The pages that a post will be written to. Without any, it goes to the own wall. */
export const TargetChips = ({ postType, targets, onPlace }: Props) => {
  const kind = kindOf(postType)
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {targets.map(target => (
        <View key={target._id} style={styles.chip}>
          <Picture source={target.image} kind={kind && pageKinds[kind].standIn} style={styles.picture} />
          <Text numberOfLines={2} style={styles.name}>
            {target.name}
          </Text>
          {onPlace && (
            <IconButton
              icon="close"
              label={`${Strings.remove} ${target.name}`}
              size={16}
              color={AppColors.appText}
              onPress={() =>
                onPlace(
                  placeWith(
                    postType,
                    targets.filter(one => one !== target),
                  ),
                )
              }
              style={styles.cross}
            />
          )}
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // As high as its chips, not as the page.
  strip: { flexGrow: 0 },
  row: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: 220 * Math.min(textScale, mostInBars),
    padding: 4,
    borderRadius: 20,
    backgroundColor: AppColors.ground,
  },
  picture: { width: 32, height: 32, borderRadius: 16, backgroundColor: AppColors.line },
  name: { ...text.smallBold, flexShrink: 1, marginHorizontal: 8 },
  cross: { padding: 8, marginLeft: -8 },
})
