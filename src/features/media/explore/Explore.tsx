import type { ViewToken } from '@shopify/flash-list'
import { lazy, memo, Suspense, useCallback, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Pressable } from '../../../components/Pressable'
import { Picture } from '../../../components/pictures/Picture'
import { PagedList } from '../../../lists/paging/PagedList'
import { usePagedList } from '../../../lists/paging/usePagedList'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { PostRecord } from '../../../records/PostRecord'
import { useAppSelector } from '../../../store/AppStore'
import { isMotionReduced } from '../../../utils/motion'
import { appPictures } from '../../../utils/pictures/pictures'
import { isUploadedVideo } from '../../../utils/pictures/videos'
import { useInFront } from '../../../utils/useInFront'
import { blockLength } from './ExploreActions'
import { explorePages } from './explorePages'

const VideoPlayer = lazy(async () => ({
  default: (await import('../../../platform/videoPlayer')).VideoPlayer,
}))

/** A post of the grid, with smaller copies of its film or picture where there are any. */
interface GridPost extends PostRecord {
  lowResVideoPath?: string
  lowResImagePath?: string
}
interface Block {
  _id: string
  posts: GridPost[]
}

/**
 * By what they are, not by their places: behind one that has gone, pictures would stand where films do. The last block
 * may miss some. What has lost likes meanwhile comes again with a later page.
 */
export const blocksOf = (posts: GridPost[]): Block[] => {
  const once = [...new Map(posts.map(post => [post._id, post])).values()]
  const pictures = once.filter(({ link }) => !link)
  const count = blockLength - 1
  return once
    .filter(({ link }) => link)
    .slice(0, Math.ceil(pictures.length / count))
    .map((film, place) => ({
      _id: film._id,
      posts: [film, ...pictures.slice(place * count, (place + 1) * count)],
    }))
}

/** Plays without a sound, again and again, over the still that stands in until it is there. */
const Clip = ({ url }: { url: string }) => {
  const [isReady, setIsReady] = useState(false)
  return (
    <VideoPlayer
      url={url}
      playing
      muted
      loop
      fit="cover"
      onReady={() => setIsReady(true)}
      style={[styles.fill, !isReady && styles.unseen]}
    />
  )
}

const Tile = ({
  post,
  type,
  isPlaying,
}: {
  post: GridPost
  type: 'video' | 'image'
  isPlaying?: boolean
}) => {
  const { description, postImage, videoThumb, lowResImagePath, lowResVideoPath, link } = post
  // It plays by itself: any other address would tell its owner who looks at the grid, and when.
  const film = [lowResVideoPath, link].find(address => address && isUploadedVideo(address))
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={description || Strings.postPicture}
      onPress={() => NavigationService.navigate('Recommendations', { feed: post, type })}
      style={styles.tile}
    >
      <Picture
        source={lowResImagePath || (type === 'video' && videoThumb) || postImage}
        kind="media"
        style={styles.picture}
      />
      {isPlaying && film && (
        <View style={styles.clip}>
          <Suspense fallback={null}>
            <Clip url={film} />
          </Suspense>
        </View>
      )}
    </Pressable>
  )
}

const GridBlock = memo(({ posts: [film, ...pictures], isPlaying }: Block & { isPlaying: boolean }) => {
  const tiles = Array.from({ length: blockLength - 1 }, (_, place) => {
    const post = pictures[place]
    return post ? <Tile key={post._id} post={post} type="image" /> : <View key={place} style={styles.tile} />
  })
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.large}>
          <Tile post={film} type="video" isPlaying={isPlaying} />
        </View>
        <View style={styles.beside}>{tiles.slice(0, 2)}</View>
      </View>
      <View style={styles.row}>{tiles.slice(2, 5)}</View>
      <View style={styles.row}>{tiles.slice(5)}</View>
    </View>
  )
})

// Half of a block is to be seen before its film plays.
const viewability = { itemVisiblePercentThreshold: 50, minimumViewTime: 300 }

/** What the community likes best: films, each among eight pictures. The film of the block in view plays. */
export const Explore = () => {
  const posts = useAppSelector(state => state.exploreReducer.exploreVideosAndImages)
  const isOpen = useAppSelector(state => state.mainMediaTabReducer.index === 0)
  const isInFront = useInFront()
  const load = useMemo(explorePages, [])
  const blocks = useMemo(() => blocksOf(posts), [posts])
  const list = usePagedList<Block>(load, blocks, { limit: 2 })
  const [inView, setInView] = useState<string>()
  const playing = isOpen && isInFront && !isMotionReduced() ? inView : undefined
  const renderRow = useCallback(
    (block: Block) => <GridBlock {...block} isPlaying={block._id === playing} />,
    [playing],
  )
  const watch = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<Block>[] }) => setInView(viewableItems[0]?.item._id),
    [],
  )
  return (
    <PagedList
      {...list}
      renderRow={renderRow}
      skeleton="pictures"
      emptyPicture={appPictures.noMedia}
      empty={Strings.noMediaTShow.trim()}
      onEndReachedThreshold={2}
      drawDistance={600}
      viewabilityConfig={viewability}
      onViewableItemsChanged={watch}
    />
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  large: { flex: 2 },
  beside: { flex: 1 },
  tile: { flex: 1, aspectRatio: 1, padding: 1, backgroundColor: AppColors.white },
  fill: { width: '100%', height: '100%' },
  picture: { width: '100%', height: '100%', backgroundColor: AppColors.line },
  clip: { ...StyleSheet.absoluteFill, margin: 1, pointerEvents: 'none' },
  unseen: { opacity: 0 },
})
