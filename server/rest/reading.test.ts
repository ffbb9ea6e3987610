import { ask, world } from './cases'

test('two of whom one has blocked the other meet nothing of each other', async () => {
  const commentPostId = 'post-sheep'
  for (const who of ['maria', 'dean']) {
    await ask('POST /postData', { description: 'Coins or soup?' }, who)
    await ask('POST /saveComment', { commentPostId, comment: 'Coins or soup?' }, who)
    await ask('POST /saveLike', { commentPostId, status: true }, who)
    await ask('POST /saveRssFeedlike', { commentPostId: 'news-bells-return', status: true }, who)
    await ask('POST /sharePost', { id: commentPostId }, who)
  }
  for (const id of ['maria', 'dean']) {
    world.ties.set(id, 'follows', 'hoops')
    world.ties.set('thomas', 'friend', id)
  }
  const shows = async (line: string, body: object, who: string, name: string) =>
    JSON.stringify(await ask(line, { limit: 100, ...body }, who)).includes(name)
  for (const [line, body] of [
    ['POST /feedsList', {}],
    ['POST /commentUserList', { id: commentPostId }],
    ['POST /likeUserList', { id: commentPostId }],
    ['POST /rssFeedLikeUserList', { id: 'news-bells-return' }],
    [`POST /getPostShareUsersList?id=${commentPostId}`, {}],
    ['POST /entityMemberList', { id: 'hoops' }],
    ['POST /groupDetail', { id: 'hoops' }],
    ['POST /groupMemberList', { id: 'hoops' }],
    ['POST /reviewList', { id: 'corner-bakery' }],
    ['POST /friendList', { id: 'thomas' }],
    ['POST /globalSearch', { type: 'people' }],
  ] as const) {
    const [toOthers, toMaria, toDean] = [
      await shows(line, body, 'ruth', 'Dean Calloway'),
      await shows(line, body, 'maria', 'Dean Calloway'),
      await shows(line, body, 'dean', 'Maria Santos'),
    ]
    expect({ line, toOthers, toMaria, toDean }).toEqual({
      line,
      toOthers: true,
      toMaria: false,
      toDean: false,
    })
  }
  expect((await ask('POST /userProfileDetail', { id: 'maria' }, 'dean')).code).toBe(404)
  // Where the one who blocked lifts the block.
  const { response } = await ask('POST /userProfileDetail', { id: 'dean' }, 'maria')
  expect(response).toMatchObject({ name: 'Dean Calloway', blockStatus: true })
  expect(response.job).toBeUndefined()
})
