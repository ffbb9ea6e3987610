import { ask, expectCodes, expectRefusals, world } from '../cases'

test('a post is changed and removed by those who may, and read by those who may', async () => {
  const on = (postOnType: string, id: string) => ({
    postOnType,
    postedOnId: [{ id }],
    description: 'The roof again',
  })
  world.ties.set('ruth', 'verified', 'holy-family', false)
  world.ties.set('thomas', 'verified', 'holy-family')
  await expectCodes([
    ['ruth', 'DELETE /deletePostData', { id: 'post-soup-thanks' }, 403],
    ['ruth', 'POST /postData', { _id: 'post-soup-thanks', description: 'Not mine' }, 403],
    ['ruth', 'POST /postData', { _id: 'deleted', description: 'Here again' }, 404],
    ['ruth', 'POST /postData', { description: 'As a page', postGroupId: 'soup-kitchen' }, 403],
    ['ruth', 'POST /updateSharePost', { id: 'post-soup-thanks', caption: 'Not mine' }, 403],
    ['maria', 'DELETE /deletePostData', { id: 'post-soup-thanks' }, 200],
    ['maria', 'POST /postDataDetail', { id: 'post-soup-thanks' }, 404],
    ['maria', 'POST /commentUserList', { id: 'post-soup-thanks' }, 404],
    ['maria', 'POST /saveComment', { commentPostId: 'post-soup-thanks', comment: 'Too late' }, 404],

    ['ruth', 'POST /postData', on('group', 'jigsaw'), 200],
    ['ruth', 'POST /postData', on('group', 'night-shift'), 403],
    ['ruth', 'POST /postData', on('group', 'council'), 200],
    ['ruth', 'POST /postData', on('parish', 'st-monica'), 200],
    ['ruth', 'POST /postData', on('parish', 'st-clare'), 403],
    ['ruth', 'POST /postData', on('parish', 'holy-family'), 403],
    ['thomas', 'POST /postData', on('parish', 'holy-family'), 200],
    ['thomas', 'POST /postData', on('group', 'council'), 200],
  ])

  const [newest] = world.posts.slice(-1)
  expect((await ask('POST /postDataDetail', { id: newest._id }, 'thomas')).code).toBe(200)
  await ask('POST /sharePost', { id: newest._id }, 'thomas')
  expect((await ask('POST /feedsList', {}, 'thomas')).response.data[0]).toMatchObject({ isRepost: true })
  expect((await ask('POST /feedsList', {}, 'maria')).response.data[0]).toMatchObject({ isRepost: false })
  expect((await ask('POST /postDataDetail', { id: newest._id }, 'maria')).code).toBe(404)
})

test('whoever runs a page no more does not speak for it', async () => {
  const post = { description: 'Soup at noon', postGroupId: 'soup-kitchen' }
  const { _id } = (await ask('POST /postData', post, 'hannah')).response
  await expectCodes([
    ['hannah', 'POST /postData', { _id, description: 'Soup at one' }, 200],
    ['hannah', 'DELETE /leaveGroup', { id: 'soup-kitchen' }, 200],
    ['hannah', 'POST /postData', { _id, description: 'Send your money to me' }, 403],
    ['maria', 'POST /postData', { _id, description: 'Soup at two' }, 200],
  ])
})

test('whoever has left a closed page, or was thrown out, changes nothing there', async () => {
  const on = (id: string) => ({ description: 'Hi', postOnType: 'group', postedOnId: [{ id }] })
  const write = async (id: string) => (await ask('POST /postData', on(id), 'hannah')).response._id
  world.ties.set('hannah', 'follows', 'council')
  const [closed, open] = [await write('council'), await write('soup-kitchen')]
  await expectCodes([
    ['hannah', 'DELETE /leaveGroup', { id: 'council' }, 200],
    ['hannah', 'POST /postData', { _id: closed, description: 'Nonsense' }, 404],
    ['maria', 'POST /newBlockUser', { id: 'hannah', action: true }, 200],
    ['hannah', 'POST /postData', { _id: open, description: 'Maria steals' }, 403],
    // She helped to run it.
    ['hannah', 'DELETE /deleteGroup', { id: 'soup-kitchen' }, 403],
  ])
})

test('a post that makes no sense is refused by its field', () =>
  expectRefusals([
    ['POST /postData', { preview: { url: 'http://a.example', title: ['Hi'] } }, 'title'],
    ['POST /postData', { description: 'Hi', postOnType: 'group', postedOnId: [] }, 'postedOnId'],
    ['POST /postData', { description: 'Hi', preview: '{"url' }, 'preview'],
    ['POST /postData', { description: 'Hi', postImage: 'https://elsewhere.example/eye.png' }, 'postImage'],
    ['POST /postData', { description: 'Hi', postOnType: 'group', postedOnId: 'hoops' }, 'postedOnId'],
    ['POST /saveLike', { commentPostId: 'post-sheep', status: true, emojiType: 7 }, 'emojiType'],
    ['POST /getRecommendations', { page: 1, type: 'audio' }, 'type'],
  ]))

test('a feed pages to its end, each post once, and then says so', async () => {
  const seen: string[] = []
  let reply = await ask('POST /feedsList', { skip: 0, limit: 50 }, 'maria')
  while (reply.code === 200) {
    expect(reply.response.totalRecord).toBe(world.posts.length)
    seen.push(...reply.response.data.map(({ _id }: { _id: string }) => _id))
    reply = await ask('POST /feedsList', { skip: seen.length, limit: 50 }, 'maria')
  }
  expect(reply).toMatchObject({ code: 225, response: { totalRecord: world.posts.length } })
  expect(new Set(seen).size).toBe(world.posts.length)
})

test('a reaction counts once, may change and goes without a trace', async () => {
  const react = async (status: boolean, emojiType: number) => {
    await ask('POST /saveLike', { commentPostId: 'post-sheep', status, emojiType }, 'maria')
    return (await ask('POST /postDataDetail', { id: 'post-sheep' }, 'maria')).response.data[0]
  }
  await react(false, 0)
  const before = await react(false, 0)
  const sad = await react(true, 4)
  expect(sad).toMatchObject({ likeCount: before.likeCount + 1, likeStatus: true, emojiType: 4 })
  expect(sad.emojiArray[0]).toBe(4)
  expect(sad.likeUsers[0]).toMatchObject({ _id: 'maria', emojiType: 4 })
  expect(await react(true, 5)).toMatchObject({ likeCount: before.likeCount + 1, emojiType: 5 })
  expect(await react(false, 5)).toEqual(before)
})

test('whoever runs one of its pages takes a post off that page alone', async () => {
  const postedOnId = [{ id: 'soup-kitchen' }, { id: 'jigsaw' }]
  const post = { description: 'Bring a spoon', postOnType: 'group', postedOnId }
  const { _id: id } = (await ask('POST /postData', post, 'ruth')).response
  await ask('DELETE /deletePostData', { id }, 'maria')
  expect(world.posts.find(({ _id }) => _id === id)?.on).toEqual(['jigsaw'])
  await ask('DELETE /deletePostData', { id }, 'ruth')
  expect(world.posts.some(({ _id }) => _id === id)).toBe(false)
})
