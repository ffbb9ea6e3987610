import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { PostTargetEntity } from '../../../records/PostRecord'
import { pageKinds } from '../../../records/pageKinds'
import { useAppDispatch } from '../../../store/AppStore'
import { selectPostType, unselectEntityForPostDispatch } from './PostActions'
import { kindOf } from './publishing/postBody'
import { ownWall } from './useTargets'

interface Props {
  postType: string
  targets: PostTargetEntity[]
  /** Whether the member may choose others. */
  mayChoose: boolean
}

/** The pages that a post will be written to. Without any, it goes to the own wall. */
export const TargetChips = ({ postType, targets, mayChoose }: Props) => {
  const dispatch = useAppDispatch()
  const kind = kindOf(postType)
  const remove = (target: PostTargetEntity) => {
    dispatch(unselectEntityForPostDispatch(target))
    if (targets.length < 2) dispatch(selectPostType({ postType: ownWall, selectedEntities: [] }))
  }
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {targets.map(target => (
        <View key={target._id} style={styles.chip}>
          <Picture source={target.image} kind={kind && pageKinds[kind].standIn} style={styles.picture} />
          <Text numberOfLines={1} style={styles.name}>
            {target.name}
          </Text>
          {mayChoose && (
            <IconButton
              icon="close"
              label={`${Strings.remove} ${target.name}`}
              size={16}
              color={AppColors.appText}
              onPress={() => remove(target)}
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
    maxWidth: 220,
    padding: 4,
    borderRadius: 20,
    backgroundColor: AppColors.ground,
  },
  picture: { width: 32, height: 32, borderRadius: 16, backgroundColor: AppColors.line },
  name: { ...text.smallBold, flexShrink: 1, marginHorizontal: 8 },
  cross: { padding: 8, marginLeft: -8 },
})
