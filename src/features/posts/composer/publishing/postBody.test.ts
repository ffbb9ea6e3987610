import { type Mention, noText } from '../../mentions/mentionText'
import { placeOf } from '../useTargets'
import { buildPostBody, type PostForm } from './postBody'

const onWall: PostForm = { words: noText, postType: 'My wall', targets: [] }
const text = (words: string, picks: Mention[] = []) => ({ words: { text: words, picks } })
const news = { url: 'https://news.example.org/soup', title: 'Soup' }
const photo = { image: 'http://x/a.jpg', small: 'http://x/b.jpg', file: 'file:///a.jpg' }
const film = { image: 'http://x/still.jpg', video: 'http://x/a.MOV', clip: 'http://x/c.MOV' }
const featured = { isFeatured: true, featuredFor: ['g2'] }
const choir = { _id: 'g1', name: 'Choir', ...featured }

type Setting = Omit<Parameters<typeof buildPostBody>[1], 'me'>
test.each<[string, Partial<PostForm>, object, Setting?]>([
  [
    'a text on the own wall',
    text('Good morning'),
    { _id: 'me', postedOnId: [{ id: 'me', isPagePost: false }], postOnType: '', postType: 0, preview: '{}' },
  ],
  [
    'an address at the end leaves the text when the preview names it',
    { ...text('Read this:  https://news.example.org/soup\n'), preview: news },
    { description: 'Read this:', preview: JSON.stringify(news) },
  ],
  [
    'an address amid the text stays, beside its preview',
    { ...text('Read https://news.example.org/soup today '), preview: news },
    { description: 'Read https://news.example.org/soup today ', preview: JSON.stringify(news) },
  ],
  [
    'an address stays when the preview is of another, or there is none',
    { ...text('Read https://other.example.org today'), preview: news },
    { description: 'Read https://other.example.org today' },
  ],
  [
    'an address stays beside a video, which takes the place of the preview',
    { ...text('See www.lake.example'), preview: { url: 'https://www.lake.example' }, media: film },
    {
      description: 'See www.lake.example',
      preview: '',
      postedType: 2,
      link: film.video,
      isVideoLink: true,
      postImage: film.image,
      videoThumb: film.image,
      lowResVideoPath: film.clip,
    },
  ],
  [
    'a photo, which takes the place of the preview',
    { ...text('https://news.example.org/soup'), preview: news, media: photo },
    {
      description: 'https://news.example.org/soup',
      preview: '{}',
      postedType: 1,
      postImage: photo.image,
      lowResImagePath: photo.small,
      imageFilePath: photo.file,
      link: '',
    },
  ],
  [
    'mentions by their kind, as often as they stand in the text',
    text('@ann @ann @choir @nobody', [
      { word: 'ann', id: 'u1', entity: 'people' },
      { word: 'choir', id: 'g1', entity: 'group' },
    ]),
    { mentionedUsers: ['u1', 'u1'], mentionedGroups: ['g1'], mentionedBusiness: [], mentionedParishes: [] },
  ],
  [
    'as oneself on a group, which features nothing then',
    { postType: 'Groups', targets: [choir] },
    {
      postOnType: 'group',
      postType: 1,
      postedOnId: [{ id: 'g1', isPagePost: false, isFeatured: false, featuredFor: [] }],
      postGroupId: undefined,
    },
  ],
  [
    'as a page on groups',
    { postType: 'Groups', targets: [choir, { _id: 'g3' }], pageId: 'p1' },
    {
      postGroupId: 'p1',
      isPagePost: true,
      postedOnId: [
        { id: 'g1', isPagePost: true, ...featured },
        { id: 'g3', isPagePost: true, isFeatured: false, featuredFor: [] },
      ],
    },
  ],
  [
    'from the composer of a group, as its route says',
    { postType: 'Groups', targets: [{ _id: 'g1' }] },
    { postedOnId: [{ id: 'g1', isPagePost: false, ...featured }] },
    { type: 'group', ...featured },
  ],
  [
    'on a business and an event, which are never featured',
    { postType: 'Business', targets: [{ _id: 'b1', ...featured }], pageId: 'b1' },
    { postOnType: 'business', postedOnId: [{ id: 'b1', isPagePost: true }] },
  ],
  [
    'on an event',
    { postType: 'Events', targets: [{ _id: 'e1' }] },
    { postOnType: 'event', postType: 1, postedOnId: [{ id: 'e1', isPagePost: false }] },
  ],
  [
    'an edited post of two groups, which stays on both',
    placeOf({ _id: 'post-1', postOnType: 'group', postedOnId: 'g1', postedOnIdArray: ['g1', 'g2'] }),
    { postOnType: 'group', postedOnId: [{ id: 'g1' }, { id: 'g2' }] },
  ],
  [
    'an edited post that does not name its pages, and stays there',
    placeOf({ _id: 'post-1', postOnType: 'group', postedOnIdArray: [{}] }),
    { postOnType: 'group', postType: 1, postedOnId: [] },
  ],
  ['an edited post under its own id', text('Better'), { _id: 'post-1' }, { edited: { _id: 'post-1' } }],
])('%s', (_case, form, expected, ...[setting]) => {
  const body = buildPostBody({ ...onWall, ...form }, { me: 'me', ...setting })
  expect({ postGroupId: undefined, ...body }).toMatchObject(expected)
})
