import { memo } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { FeedCardContainer } from '../../../components/FeedCardContainer'
import { Pressable } from '../../../components/Pressable'
import { NavigationService } from '../../../navigation/NavigationService'
import { hasPreview } from '../../../records/PostRecord'
import { LikedBy } from './LikedBy'
import { PostButtons } from './PostButtons'
import { PostHead } from './PostHead'
import { PostMedia } from './PostMedia'
import { PostText } from './PostText'
import type { FeedPostCardProps } from './postCard'
import { type Heading, postHeading } from './postHeading'

interface PostProps extends FeedPostCardProps {
  heading: Heading
  isInner?: boolean
}

/** A post itself: alone, or in the frame of a share. */
const Post = ({ heading, isInner, ...card }: PostProps) => {
  const { feed, isDummyCard } = card
  const { description, mentioned, postImage, link, preview, postedType } = feed
  const hasAuthor = postedType !== 8 && postedType !== 9
  return (
    <>
      {hasAuthor && <PostHead {...card} heading={heading} hasMenu={!isInner && !isDummyCard} />}
      {!!description && <PostText {...card} text={description} mentioned={mentioned} />}
      <PostMedia {...card} />
      {!description && !postImage && !link && <View style={styles.gap} />}
      {hasPreview(preview) && (
        <FeedCardContainer
          previewData={preview}
          postImage={postImage}
          interaction={() =>
            NavigationService.navigate('WebPage', { url: preview.url, title: preview.title })
          }
        />
      )}
      <LikedBy {...card} />
    </>
  )
}

/** Tells whose card it is, or what it is about. Phones would stop at the card before they read its parts. */
export const toldBy = (name?: string) =>
  Platform.OS === 'web' ? ({ role: 'article', 'aria-label': name || undefined } as const) : undefined

/** A post in any list of posts. */
export const FeedPostCard = memo((card: FeedPostCardProps) => {
  const { feed, index, screen, actions, isDummyCard } = card
  const { onNavigate } = actions
  const heading = postHeading(feed, screen, feed.isRepost)
  const head = feed.isRepost && <PostHead {...card} heading={heading} hasMenu={!isDummyCard} />
  return (
    <View {...toldBy(heading.name)} style={styles.card} testID={`post-${feed._id}`}>
      {head ? (
        <>
          {onNavigate ? <Pressable onPress={() => onNavigate(feed, index)}>{head}</Pressable> : head}
          {!!feed.caption && <PostText {...card} text={feed.caption} />}
          <View style={styles.shared}>
            <Post {...card} heading={postHeading(feed, screen)} isInner />
          </View>
        </>
      ) : (
        <Post {...card} heading={heading} />
      )}
      {!isDummyCard && <PostButtons {...card} />}
    </View>
  )
})

const styles = StyleSheet.create({
  card: { borderBottomWidth: 8, borderColor: AppColors.line, backgroundColor: AppColors.white },
  gap: { height: 10 },
  shared: {
    width: '96%',
    alignSelf: 'center',
    marginTop: 12,
    paddingBottom: 12,
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: 8,
    overflow: 'hidden',
  },
})
