import { StyleSheet } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { Strings } from '../../../localization/Strings'
import type { CommentRecord } from '../../../records/CommentRecord'
import { useSending } from '../../../utils/useSending'
import { pressedState } from '../card/PostButton'
import { writerOf } from './CommentRow'

interface Props {
  comment: CommentRecord
  onLike: (comment: CommentRecord) => Promise<unknown>
}

/** Likes a comment, or takes the like back. It changes when the server has taken it, and rests meanwhile. */
export const CommentHeart = ({ comment, onLike }: Props) => {
  const { isSending, send } = useSending()
  const { likeStatus } = comment
  if (likeStatus === undefined) return null
  return (
    <IconButton
      {...pressedState(likeStatus)}
      icon={likeStatus ? 'heart' : 'heart-outline'}
      label={`${Strings.like}: ${writerOf(comment).name}`}
      size={20}
      color={likeStatus ? AppColors.appRed : AppColors.appText}
      disabled={isSending}
      onPress={() => send(() => onLike(comment))}
      style={[styles.heart, isSending && styles.busy]}
    />
  )
}

const styles = StyleSheet.create({
  heart: { width: 20, height: 24 },
  busy: { opacity: 0.4 },
})
