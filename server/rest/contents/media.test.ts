import { ask, expectCodes, expectRefusals, world } from '../cases'

const ids = (rows: { _id: string }[]) => rows.map(({ _id }) => _id)

test('the grid gets whole blocks: a film and eight pictures, each once', async () => {
  const pages = [
    await ask('POST /mostPopular', { page: null, size: 2 }, 'maria'),
    await ask('POST /mostPopular', { page: '2', size: 2 }, 'maria'),
  ]
  const rows = pages.flatMap(({ response }) => response)
  expect(rows.length % 9).toBe(0)
  for (const [i, { link, postImage }] of rows.entries())
    expect([i, !!link, !!postImage]).toEqual([i, i % 9 === 0, true])
  expect(new Set(ids(rows)).size).toBe(rows.length)
  expect((await ask('POST /mostPopular', { page: 99, size: 2 }, 'maria')).code).toBe(225)
})

test('media are found by category and word, liked, talked about and shared', async () => {
  const { data: categories } = (
    await ask('GET /getVideoCategory?skip=0&limit=10&isGuidance=true', {}, 'maria')
  ).response
  const [first] = ids(categories)
  expect(categories.map(({ name }: { name: string }) => name)).not.toContain('First steps')
  expect(
    (await ask('GET /getVideoCategory?isGuidance=true&parent_id=media-discipleship', {}, 'maria')).response
      .data,
  ).toEqual([expect.objectContaining({ name: 'First steps' })])
  const videos = (query: string) => ask(`GET /postVideo?skip=0&limit=10&${query}`, {}, 'maria')
  expect((await videos(`videoCategory=${first}`)).response.data).toHaveLength(9)
  const [video] = (await videos(`videoCategory=${first}&search=boat`)).response.data
  expect(video).toMatchObject({ likeStatus: false, channelName: 'Father Kurian', shareCount: 0 })

  const like = { commentPostId: video._id, likeStatus: false, emojiType: 0 }
  expect((await ask('POST /videoFeedLikePost', like, 'maria')).response).toMatchObject({
    _id: video._id,
    emojiType: 0,
    likeCount: video.likeCount + 1,
  })
  expect((await ask('POST /videoFeedLikeList', { id: video._id }, 'maria')).response.data[0].userId).toBe(
    'maria',
  )
  await ask('POST /videoFeedSaveComment', { commentPostId: video._id, comment: 'Bail!' }, 'maria')
  await ask('POST /sharePost', { id: video._id, media: true }, 'maria')
  expect((await videos('search=leaking')).response.data[0]).toMatchObject({ commentCount: 1, shareCount: 1 })
  expect((await ask('POST /feedsList', {}, 'ruth')).response.data[0]).toMatchObject({ link: video.videoUrl })
  await expectCodes([
    ['', 'GET /postVideo', {}, 401],
    ['maria', 'POST /videoFeedLikePost', { commentPostId: 'no-video', likeStatus: false }, 404],
    ['maria', 'POST /videoFeedCommentList', { postId: 'no-video' }, 404],
    ['maria', 'POST /uploadVimeoVideo', {}, 400],
  ])
})

test('a visitor reads an open page, and nothing of a closed one', async () => {
  world.contents.push({
    _id: 'night-video',
    at: 0,
    on: 'night-shift',
    shelf: 'video',
    reactions: [],
    videoTitle: 'x',
    videoUrl: 'https://www.youtube.com/watch?v=x',
  })
  await expectCodes([
    ['', 'POST /parishDataDetail', { id: 'st-brigid' }, 200],
    ['', 'POST /parishFeeds', { id: 'st-brigid' }, 200],
    ['', 'POST /getYouTubeChannelCategory', { tagType: 'parish', tag: 'st-brigid', isActive: true }, 200],
    ['', 'GET /getMoreCategory?parishId=st-brigid', {}, 200],
    ['', 'POST /videoFeedCommentList', { postId: 'brigid-channel-0' }, 225],
    ['', 'POST /videoFeedCommentList', { postId: 'night-video' }, 403],
    // Not even a member carries it outside.
    ['maria', 'POST /sharePost', { id: 'night-video', media: true }, 403],
    ['', 'POST /getVideosOfYouTubeChannels', { tagType: 'group', tag: 'night-shift' }, 403],
    ['', 'POST /groupFeeds', { id: 'night-shift' }, 225],
    ['', 'POST /saveComment', { commentPostId: 'post-sheep', comment: 'Hi' }, 401],
  ])
})

test('a channel fills its category until it is switched off or taken away', async () => {
  const page = { tagType: 'group', tag: 'soup-kitchen', videoCategory: 'kitchen-lessons' }
  const count = async () => (await ask('POST /getVideosOfYouTubeChannels', page, '')).response.totalRecord
  const before = await count()
  const channel = { ...page, youtubeChannelUrl: 'https://www.youtube.com/@pots', publisherName: 'Pots' }
  expect((await ask('POST /addYouTubeChannel', channel, 'ruth')).code).toBe(403)
  const { _id } = (await ask('POST /addYouTubeChannel', channel, 'maria')).response.data
  const filled = await count()
  expect(filled).toBeGreaterThan(before)
  const turn = (action: string, who = 'maria') =>
    ask('POST /disableAndEnableYouTubeChannel', { channelId: _id, action }, who)
  expect((await turn('disable', 'ruth')).code).toBe(403)
  await turn('disable')
  expect(await count()).toBe(before)
  await turn('enable')
  expect(await count()).toBe(filled)
  await ask('DELETE /deleteYouTubeChannel', { id: _id }, 'maria')
  expect(await count()).toBe(before)
  await expectRefusals([
    [
      'POST /addYouTubeChannel',
      { ...channel, youtubeChannelUrl: 'https://pots.example' },
      'youtubeChannelUrl',
    ],
    ['POST /addYoutubeVideo', { ...page, videoUrl: 'javascript:1', publisherName: 'x' }, 'videoUrl'],
  ])
})
