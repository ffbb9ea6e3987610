import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Pressable } from '../../../components/Pressable'
import { Picture } from '../../../components/pictures/Picture'
import { text } from '../../../components/textStyles'
import { FoldedText } from '../../../components/texts/FoldedText'
import { TimeAgo } from '../../../components/texts/TimeAgo'
import type { CommentRecord } from '../../../records/CommentRecord'
import { toldBy } from '../card/FeedPostCard'

/** Who wrote a comment: some lists tell it in the comment, others beside it. */
export const writerOf = ({ userId, name, profilePic, userDetails }: CommentRecord) => ({
  id: userId ?? userDetails?._id,
  name: name ?? userDetails?.name ?? '',
  picture: profilePic ?? userDetails?.profilePic,
})

interface Props {
  comment: CommentRecord
  /** Says when it was written. */
  tellTime?: (time?: string) => string
  onWriter: () => void
  /** The words of the comment. */
  children: ReactNode
  /** Stands below them. */
  foot?: ReactNode
  /** Stands at the right. */
  aside?: ReactNode
}

/** A comment with its writer, in every list of them. */
export const CommentRow = ({ comment, tellTime, onWriter, children, foot, aside }: Props) => {
  const { name, picture } = writerOf(comment)
  return (
    <View {...toldBy(name)} style={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name}
        onPress={onWriter}
        style={styles.writer}
      >
        <Picture source={picture} style={styles.picture} />
      </Pressable>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          {!comment.sending && <TimeAgo time={comment.createdAt} tell={tellTime} />}
        </View>
        <FoldedText text={comment.comment ?? ''}>{children}</FoldedText>
        {foot}
      </View>
      {aside}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  // As wide as a finger needs, and no wider to the eye.
  writer: { width: 44, marginRight: -4 },
  picture: { width: 40, height: 40, borderRadius: 10, backgroundColor: AppColors.line },
  texts: { flex: 1 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  name: { ...text.smallBold, flexShrink: 1 },
})
