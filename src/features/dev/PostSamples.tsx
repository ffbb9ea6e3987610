import { FlashList } from '@shopify/flash-list'
import { useEffect } from 'react'
import type { PostRecord } from '../../records/PostRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import { toast } from '../../utils/notices'
import { settings } from '../../utils/settings'
import { FeedPostCard } from '../posts/card/FeedPostCard'
import type { PostActions } from '../posts/card/postCard'
import { videoStartPage } from '../posts/video/playingVideo'

const picture = (path: string) => `${settings.server}pictures/${path}.png`
const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString()

const person = (name: string, more = {}) => ({
  _id: name,
  userId: name,
  name,
  profilePic: picture(`faces/${name.toLowerCase().replaceAll(' ', '-')}`),
  ...more,
})
const miguel = person('Miguel Santos', { prefix: 'Fr.', badge: 2 })
const grace = person('Grace Miller')
const many = ['Maria Santos', 'Ben Whitaker', 'Olivia Chen', 'Ruth Okafor'].map(name => person(name))

const article = {
  url: `${settings.server}outside/site/news/bells-return`,
  title: 'The bells of Saint Brigid ring again after eleven silent years',
  description:
    'Three bells, a rope that nobody trusted, and a whole town on the steps: how a small parish got its voice back, one bake sale at a time.',
  images: [picture('mission/3')],
}
const long =
  'People ask how I prepare a homily. I read the passage on Monday, worry until Friday, take a long walk on Saturday, and on Sunday I find out together with everybody else. This week the passage is about the lost sheep. I keep thinking about the ninety-nine. Nobody asks how they felt, left alone on the hill while the shepherd went looking.'

const samples: Partial<PostRecord>[] = [
  {
    description: 'Thank you to everyone who cooked, carried and listened. @ben_whitaker dried the pots!',
    mentioned: { ben_whitaker: { _id: 'Ben Whitaker', entity: 'user' } },
    postImage: picture('table/2'),
    postOnType: 'group',
    postedOnName: 'Soup Kitchen',
    likeUsers: many,
    likeCount: 27,
    likeStatus: true,
    emojiType: 3,
    commentCount: 12,
    shareCount: 3,
  },
  { description: 'Is the sourdough fresh? I hope so.', likeUsers: [grace], likeCount: 2 },
  { description: long, userDetails: grace },
  { preview: article, postImage: '', description: 'I was there, and yes, I cried.', shareCount: 1 },
  {
    link: `${settings.storage}/samples/lake.mp4`,
    postImage: `${settings.storage}/samples/lake.jpg`,
    description: 'Morning crossing.',
  },
  { link: 'https://www.youtube.com/watch?v=cAmpf1reS0n', description: 'The song for the camp.' },
  { link: 'https://vimeo.com/480100201', description: 'Our novena in one minute.' },
  { link: 'https://vimeo.com/1', description: 'A video that nobody finds' },
  { link: 'https://www.youtube.com/watch?v=missing1', description: 'One that was removed' },
  {
    isRepost: true,
    repostUserDetails: person('Maria Santos'),
    caption: 'Separate blankets. Take notes.',
    description: 'Fifty years married, same church, same dress, same shoes.',
    postImage: picture('chapel/22'),
    likeUsers: many.slice(1),
    likeCount: 3,
  },
  {
    isRepost: true,
    repostUserDetails: person('Carmen Ruiz'),
    link: `${settings.storage}/samples/candles.mp4`,
    postImage: `${settings.storage}/samples/candles.jpg`,
  },
  {
    description: 'Two groups, one table.',
    postOnType: 'group',
    postedOnIdArray: [1, 2, 3],
    postImage: picture('friends/7'),
  },
  {
    description: 'First loaves are out!',
    isPagePost: true,
    postedByObject: {
      _id: 'b',
      type: 'business',
      name: 'The Corner Bakery',
      image: picture('shop/1-square'),
      badge: 1,
    },
  },
  { description: 'Welcome to Pewfold!', isAdminPost: true, userDetails: { userId: 'admin', name: 'Admin' } },
  {
    description: 'Mine: I may edit and delete it.',
    userDetails: person('Maria Guadalupe Fernandez de la Cruz y Tarragona', { userId: 'me', badge: 1 }),
  },
  { postedType: 8, description: 'News of the day', postImage: picture('town/4'), link: article.url },
  { isFeatured: true, description: 'No picture, no likes, no blanks.', userDetails: { name: 'Ann' } },
]

const posts = samples.map(
  (sample, i): PostRecord => ({
    _id: `sample-${i}`,
    userId: 'miguel',
    userDetails: miguel,
    postedTime: hoursAgo(i * i),
    ...sample,
  }),
)

const say =
  (what: string) =>
  (...values: unknown[]) =>
    toast(`${what} ${values.filter(value => typeof value !== 'object').join(' ')}`)

const actions: PostActions = {
  onPicTap: say('Profile'),
  onParishTap: say('Parish'),
  onGroupTap: say('Group'),
  onBusinessTap: say('Business'),
  onReport: say('Report'),
  onEdit: say('Edit'),
  onDelete: say('Delete'),
  onLike: say('React'),
  onLikeUsers: say('Likers'),
  onComment: say('Comments'),
  onShare: say('Share'),
  onShareCountClick: say('Sharers'),
  onMediaImageTap: say('Picture'),
}

/** A post card of every kind. */
export const Posts = () => {
  const dispatch = useAppDispatch()
  AppSingleToken._id ||= 'me'
  useEffect(() => {
    dispatch(videoStartPage('Newsfeed'))
    return () => void dispatch(videoStartPage(''))
  }, [dispatch])
  return (
    <FlashList
      data={posts}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item, index }) => (
        <FeedPostCard feed={item} index={index} screen="Newsfeed" actions={actions} />
      )}
    />
  )
}
