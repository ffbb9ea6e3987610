import { memo, useMemo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { text } from '../../components/textStyles'
import { Link } from '../../components/texts/Link'
import { openEntity } from '../../navigation/openEntity'
import type { PageNewsItem, RssNewsItem } from '../../records/NewsRecord'
import { wordsOf } from '../../utils/html'
import { capitalize } from '../../utils/texts'
import { toldBy } from '../posts/card/FeedPostCard'
import { ItemReactions } from '../posts/card/ItemReactions'
import type { PostActions } from '../posts/card/postCard'

const openArticle = ({ link, title }: PageNewsItem) => link && openEntity('web', { _id: link, name: title })

const publishers = ['parish', 'group', 'business', 'user'] as const

/** What opens the publisher of an item: a page or person of the app, or else a site. */
const publisherOf = ({ publisher, tagType, tag, publisherName, publisherUrl }: PageNewsItem) => {
  const kind = publishers.find(known => known === tagType)
  if (publisher) return kind && tag ? () => openEntity(kind, { _id: tag, name: publisher }) : undefined
  return publisherUrl ? () => openEntity('web', { _id: publisherUrl, name: publisherName }) : undefined
}

const PublisherLine = ({ item }: { item: PageNewsItem }) => {
  const open = publisherOf(item)
  return (
    <Link numberOfLines={1} onPress={open} style={[styles.publisher, open && styles.link]}>
      {item.publisher || item.publisherName}
    </Link>
  )
}

/** An item of a page's news. */
export const PageNewsFeedCard = memo(({ item, category }: { item: PageNewsItem; category?: string }) => (
  <View style={[styles.card, styles.row, styles.low]}>
    <View style={styles.words}>
      {!!category && (
        <Text numberOfLines={1} style={styles.category}>
          {category}
        </Text>
      )}
      <Link numberOfLines={2} onPress={() => openArticle(item)} style={text.bold}>
        {item.title}
      </Link>
      <PublisherLine item={item} />
    </View>
    <PlatformTouchable
      accessibilityLabel={item.title}
      // The headline leads there too.
      tabIndex={-1}
      onPress={() => openArticle(item)}
      style={styles.small}
    >
      <Picture source={item.image} kind="media" style={styles.fill} />
    </PlatformTouchable>
  </View>
))

interface Props {
  item: RssNewsItem
  index: number
  /** One object for all rows. */
  actions: PostActions<RssNewsItem>
}

/** An item of the web's news, with what readers can do with it. */
export const PageNewsCard = memo(({ item, index, actions }: Props) => {
  const { title, image, description, category, likeUserResults: likeUsers } = item
  const feed = useMemo(() => ({ ...item, likeUsers }), [item, likeUsers])
  // Feeds write their summaries as pieces of web pages.
  const words = useMemo(() => wordsOf(description), [description])
  return (
    <View {...toldBy(title)} testID={`news-${item._id}`} style={styles.card}>
      <View style={[styles.row, styles.source]}>
        <Text numberOfLines={1} style={[styles.category, styles.words]}>
          {capitalize(category)}
        </Text>
        <PublisherLine item={item} />
      </View>
      <PlatformTouchable accessibilityRole="link" onPress={() => openArticle(item)}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Picture source={image} kind="media" style={styles.large} />
        {!!words && (
          <Text numberOfLines={4} style={styles.summary}>
            {words}
          </Text>
        )}
      </PlatformTouchable>
      <ItemReactions feed={feed} index={index} actions={actions} />
    </View>
  )
})

const styles = StyleSheet.create({
  card: { borderBottomWidth: 8, borderColor: AppColors.line, backgroundColor: AppColors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  low: { borderBottomWidth: 1 },
  source: { paddingBottom: 8 },
  words: { flex: 1, gap: 4 },
  category: { ...text.tiny, ...text.strong, color: AppColors.appHeaderTop },
  publisher: { ...text.small, maxWidth: '100%', flexShrink: 1 },
  link: { color: AppColors.link },
  title: { ...text.bold, marginHorizontal: 14, marginBottom: 10 },
  large: { width: '100%', height: 200, backgroundColor: AppColors.line },
  summary: { ...text.small, marginTop: 12, marginHorizontal: 14 },
  small: { width: 96, height: 96, borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.line },
  fill: { width: '100%', height: '100%' },
})
