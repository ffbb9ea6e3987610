import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Strings } from '../../../localization/Strings'
import { useSteady } from '../../../utils/hooks'
import { countText } from '../../../utils/texts'
import { LikeButton } from './LikeButton'
import { PostButton, postIcon } from './PostButton'
import type { Item, ReactionProps } from './postCard'

const commentIcon = postIcon('chatbubble-outline')
const shareIcon = postIcon('arrow-redo-outline')

/** What a reader may do with a post. */
export const PostButtons = <Shown extends Item>({
  likeLabel,
  kinds,
  ...card
}: ReactionProps<Shown> & { likeLabel?: string; kinds?: readonly number[] }) => {
  const { feed, index, actions } = card
  const { _id, commentCount = 0 } = feed
  const comment = useSteady(() => actions.onComment?.(_id, index))
  const share = useSteady(() => actions.onShare?.(_id, index, feed))
  return (
    <View style={styles.row}>
      <LikeButton {...card} label={likeLabel} kinds={kinds} />
      <PostButton
        icon={commentIcon}
        label={`${countText(Math.max(commentCount, 0))} ${Strings.comments}`}
        onPress={comment}
      />
      <PostButton icon={shareIcon} label={Strings.share} onPress={share} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    // Large texts take a second line.
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 6,
    marginTop: 12,
    marginHorizontal: 14,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
})
