import { seed } from '../../../server/seed/seed'
import { createWorld } from '../../../server/world'
import { newestHeard } from '../../network/arrivals'
import { newMark } from '../../network/sendDraft'
import { AppStore } from '../../store/AppStore'
import { signInTo } from '../../testing/localServer'
import { sendPost } from './composer/PostActions'
import { buildPostBody } from './composer/publishing/postBody'
import { noText } from './mentions/mentionText'
import { findPost } from './unsentPosts'

test('a post without an answer is found where it went, and not taken for the same words elsewhere or before', async () => {
  const world = createWorld()
  seed(world)
  signInTo(world, 'maria')
  const { dispatch } = AppStore().store
  const words = { ...noText, text: 'Soup tonight at six' }
  const onWall = buildPostBody({ words, postType: '', targets: [] }, { me: 'maria' })
  const inGroup = buildPostBody(
    { words, postType: 'Groups', targets: [{ _id: 'soup-kitchen' }] },
    { me: 'maria' },
  )
  for (const [body, other] of [
    [inGroup, onWall],
    [onWall, undefined],
  ] as const) {
    const { reply } = await dispatch(sendPost({ ...body, mark: newMark() }, false))
    expect(await dispatch(findPost({ body, known: 0 }))).toMatchObject({ _id: reply.response._id })
    if (other) expect(await dispatch(findPost({ body: other, known: 0 }))).toBeUndefined()
  }
  expect(await dispatch(findPost({ body: onWall, known: newestHeard() }))).toBeUndefined()
})
