import { type Language, Strings } from '../../../localization/Strings'
import type { PostRecord } from '../../../records/PostRecord'
import { AppSingleToken } from '../../../session/AppSingleToken'
import type { PostScreen } from './postCard'
import { postHeading, type Target } from './postHeading'

const john = { _id: 'john', userId: 'john', prefix: 'Fr.', name: '', firstName: 'John', lastName: 'Doe' }
const ann = { _id: 'ann', userId: 'ann', name: 'Ann' }
const choir = { _id: 'choir', type: 'group', name: 'Choir', prefix: '', suffix: '' } as const
const toThree: Partial<PostRecord> = { postOnType: 'group', postedOnIdArray: [1, 2, 3] }
const onBakery = { postOnType: 'business', postedOnId: 'b', postedOnName: 'The Bakery' } as const
const byChoir = { isPagePost: true, postedByObject: choir } as const

const profile = (id: string): Target => ({ open: 'person', id })

beforeEach(() => Object.assign(AppSingleToken, { _id: 'me' }))
afterEach(() => Strings.setLanguage('en-US'))

interface Row {
  of: string
  post?: Partial<PostRecord>
  screen?: PostScreen
  language?: Language
  name?: string
  phrase: string
  opens?: Target
}
const rows: Row[] = [
  { of: 'a post', phrase: 'posted this on their Newsfeed.', opens: profile('john') },
  {
    of: 'an own post',
    post: { userDetails: { ...ann, userId: 'me' } },
    name: 'Ann',
    phrase: 'posted this on the Newsfeed.',
  },
  {
    of: 'a post on a page',
    post: onBakery,
    phrase: 'shared this post on The Bakery Business.',
    opens: { open: 'business', id: 'b', name: 'The Bakery' },
  },
  {
    of: 'the same in the feed of that page',
    post: onBakery,
    screen: 'BusinessFeeds',
    phrase: '',
  },
  {
    of: 'a featured post on a page',
    post: { ...onBakery, isFeatured: true },
    language: 'es',
    phrase: 'Publicación destacada',
  },
  {
    of: 'a featured post of a page',
    post: { ...byChoir, isFeatured: true },
    phrase: 'Featured post',
  },
  {
    of: 'a post to several pages',
    post: toThree,
    phrase: 'Fr. John Doe posted on  3 groups',
    opens: { open: 'targets' },
  },
  {
    of: 'an own post to several pages',
    post: { ...toThree, userDetails: { ...ann, _id: 'me' } },
    language: 'fi',
    name: 'Ann',
    phrase: 'nag-post ka sa 3 pangkat',
    opens: { open: 'targets' },
  },
  {
    of: 'a post of a page',
    post: { ...byChoir, postOnType: 'group', postedOnId: 'choir' },
    name: 'Choir',
    phrase: 'posted this on their group wall.',
    opens: { open: 'group', id: 'choir', name: 'Choir' },
  },
  {
    of: 'a post of a page on another one',
    post: { ...byChoir, ...onBakery },
    name: 'Choir',
    phrase: 'shared this post on The Bakery Business.',
    opens: { open: 'business', id: 'b', name: 'The Bakery' },
  },
  {
    of: 'the same in Spanish',
    post: byChoir,
    language: 'es',
    name: 'Choir',
    phrase: 'publicó esto en el muro de su grupo.',
    opens: { open: 'group', id: 'choir', name: 'Choir' },
  },
  {
    of: 'a post on a page in Filipino',
    post: onBakery,
    language: 'fi',
    phrase: 'ibinahagi ang post na ito sa The Bakery (negosyo).',
    opens: { open: 'business', id: 'b', name: 'The Bakery' },
  },
  {
    of: 'a post of a page, among the posts of its writer',
    post: byChoir,
    screen: 'UserFeeds',
    phrase: 'posted this on their Newsfeed.',
    opens: profile('john'),
  },
  {
    of: 'a shared post of a page',
    post: { ...byChoir, isRepost: true },
    phrase: 'posted this on their Newsfeed.',
    opens: profile('john'),
  },
  {
    of: 'a post of the administration',
    post: { postedOnName: 'Admin' },
    name: 'Pewfold',
    phrase: 'shared this post on the Newsfeed.',
    opens: profile('john'),
  },
]
it.each(rows)('tells who wrote $of, and where', row => {
  const { post, screen = 'Newsfeed', language = 'en-US', name = 'Fr. John Doe', phrase, opens } = row
  Strings.setLanguage(language)
  const heading = postHeading({ _id: '1', userDetails: john, ...post }, screen)
  expect(heading).toMatchObject({ name, phrase })
  expect(heading.phraseTarget).toEqual(opens)
})

it.each<[Language, string]>([
  ['en-US', "shared Fr. John Doe's post."],
  ['es', 'publicación de Fr. John Doe compartida.'],
  ['fi', 'ibinahagi ang post ni Fr. John Doe'],
])('tells a share in %s', (language, phrase) => {
  Strings.setLanguage(language)
  const share = { _id: '1', isRepost: true, userDetails: john, repostUserDetails: { ...ann, userId: 'me' } }
  expect(postHeading(share, 'Newsfeed', true)).toMatchObject({ name: 'Ann', phrase, isMine: true })
})

it('tells when a shared post was written, and when it was shared', () => {
  const [written, shared] = ['2026-03-01T10:00:00Z', '2026-03-03T09:00:00Z']
  const share = { _id: '1', isRepost: true, originalPostCreated: written, postedTime: shared }
  expect(postHeading(share, 'Newsfeed', true).time).toBe(shared)
  expect(postHeading(share, 'Newsfeed').time).toBe(written)
  expect(postHeading({ ...share, originalPostCreated: '' }, 'Newsfeed').time).toBe(shared)
})
