import { ask, expectRefusals, world } from '../cases'

test('a page’s own videos stand under their category and go with it', async () => {
  const videos = (id: string) => ask(`GET /postVideo?videoCategory=${id}`, {}, 'ruth')
  const category = { name: 'Lids', image: '', type: 1, business_id: 'santos-soups' }
  expect((await ask('POST /addAndEditVideoCategory', category, 'ruth')).code).toBe(403)
  await ask('POST /addAndEditVideoCategory', category, 'maria')
  const { _id: id } = world.contents.at(-1)!
  const video = { videoTitle: 'Which lid?', videoUrl: 'https://vimeo.com/480100201', videoCategory: id }
  await ask('POST /addBusinessMedia', video, 'maria')
  expect((await videos(id)).response.data).toEqual([expect.objectContaining({ videoTitle: 'Which lid?' })])
  await expectRefusals([['POST /Addgroupmedia', { ...video, group_id: 'soup-kitchen' }, 'videoCategory']])
  const { data } = (await ask('GET /getVideoCategory?business_id=santos-soups', {}, 'ruth')).response
  expect(data[0]).toMatchObject({ name: 'Lids', videoCount: 1 })
  await ask('POST /deleteVideoCategory', { id }, 'maria')
  expect(world.contents.some(({ videoCategory }) => videoCategory === id)).toBe(false)
})
