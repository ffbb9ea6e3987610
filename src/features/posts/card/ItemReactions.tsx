import { Strings } from '../../../localization/Strings'
import { countText } from '../../../utils/texts'
import { LikedBy } from './LikedBy'
import { PostButtons } from './PostButtons'
import type { Item, ReactionProps } from './postCard'

/** Who likes a video or an article, and what a reader may do with it. */
export const ItemReactions = <Shown extends Item>(
  card: ReactionProps<Shown> & { kinds?: readonly number[] },
) => {
  const { likeCount = 0 } = card.feed
  return (
    <>
      <LikedBy {...card} />
      <PostButtons
        {...card}
        likeLabel={likeCount > 0 ? `${countText(likeCount)} ${Strings.likes}` : Strings.like}
      />
    </>
  )
}
