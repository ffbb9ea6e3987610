import { ask, expectCodes, origin, world } from './cases'

test('only members are answered, in their own language', async () => {
  await expectCodes([
    ['', 'POST /feedsList', {}, 401],
    ['made-up', 'GET /getConfig', {}, 401],
  ])
  const { msg } = await ask('POST /postDataDetail', { id: 'gone' }, 'maria', { lang: 'es' })
  expect(msg).toMatch('disponible')
})

test('pictures come under the address by which the caller reached the server', async () => {
  const postImage = `${origin}/outside/storage/uploads/a.jpg`
  const { response } = await ask('POST /postData', { description: '', postImage }, 'maria')
  expect(response.postImage).toBe(postImage)
  expect(world.posts.at(-1)?.postImage).toBe('/outside/storage/uploads/a.jpg')
})

test('a reply tells what is named of a record, and leaves out lists that are empty', async () => {
  Object.assign(world.group.find(({ _id }) => _id === 'soup-kitchen')!, { note: 'For us alone', buttons: [] })
  const { response } = await ask('POST /groupDetail', { id: 'soup-kitchen' }, 'maria')
  expect(Object.keys(response)).toContain('groupName')
  expect([response.note, response.buttons]).toEqual([undefined, undefined])
})

test('what is sent again with its mark is taken once, and answered alike', async () => {
  const comment = { commentPostId: 'post-sheep', comment: 'Baa', mark: 'm1' }
  const refused = await ask('POST /saveComment', { ...comment, commentPostId: 'gone' }, 'maria')
  expect(refused.code).toBe(404)
  const [first, again] = await Promise.all([1, 2].map(() => ask('POST /saveComment', comment, 'maria')))
  expect(again.response).toEqual(first.response)
  // The same mark of somebody else is another.
  await ask('POST /saveComment', comment, 'ruth')
  expect(world.comments.filter(one => one.comment === 'Baa').map(({ by }) => by)).toEqual(['maria', 'ruth'])
})
