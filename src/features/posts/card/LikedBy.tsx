import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Gradient } from '../../../components/Gradient'
import { Pressable } from '../../../components/Pressable'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { Strings } from '../../../localization/Strings'
import { fullName, nameInText } from '../../../utils/people'
import { countText } from '../../../utils/texts'
import { phrasesNow } from './phrases'
import type { Item, ReactionProps } from './postCard'

/** How many people who reacted show their faces. */
const faces = 4

/** Who reacted to a post, and how often it was shared. */
export const LikedBy = <Shown extends Item>({ feed, actions }: ReactionProps<Shown>) => {
  const { _id, likeUsers, likeCount = 0, shareCount = 0 } = feed
  const likers = likeUsers?.slice(0, faces) ?? []
  const others = likeCount - 1
  const phrases = phrasesNow()
  const words = likers.length
    ? `${Strings.LikedBy} ${nameInText(fullName(likers[0], 'row'))}${others > 0 ? phrases.andOthers(others) : ''}`
    : undefined
  const { onLikeUsers, onShareCountClick } = actions
  if (!likers.length && shareCount <= 0) return null
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={words}
        disabled={!onLikeUsers || !likers.length}
        onPress={() => onLikeUsers?.(_id)}
        style={[styles.likers, likers.length > 0 && styles.tall]}
      >
        {likers.map(({ profilePic }, i) => (
          <Picture key={i} source={profilePic} style={[styles.face, i > 0 && styles.next]} />
        ))}
        {likers.length > 0 && likeCount > faces && (
          <Gradient
            colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]}
            style={[styles.face, styles.more, styles.next]}
          >
            <Text style={styles.moreText}>+{countText(likeCount - likers.length)}</Text>
          </Gradient>
        )}
        {words && (
          <Text numberOfLines={2} style={styles.text}>
            {words}
          </Text>
        )}
      </Pressable>
      {shareCount > 0 && (
        <Link onPress={onShareCountClick && (() => onShareCountClick(_id))} style={styles.shares}>
          {phrases.sharedTimes(shareCount)}
        </Link>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 14, paddingTop: 4 },
  likers: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  // As high as two lines, so that another name moves nothing below.
  tall: { minHeight: 44 },
  face: {
    width: 24,
    height: 24,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: AppColors.white,
    backgroundColor: AppColors.line,
  },
  next: { marginLeft: -5 },
  more: { width: 'auto', minWidth: 24, paddingHorizontal: 3, alignItems: 'center', justifyContent: 'center' },
  moreText: { ...text.tiny, ...text.strong, color: AppColors.white },
  text: { ...text.tiny, flexShrink: 1, marginLeft: 8 },
  shares: { ...text.tiny, marginLeft: 12, paddingVertical: 4, color: AppColors.appHeaderBottom },
})
