import { render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { Provider } from 'react-redux'
import { seed } from '../../../server/seed/seed'
import { createWorld } from '../../../server/world'
import { AppStore } from '../../store/AppStore'
import { signInTo } from '../../testing/localServer'
import { useMemberPosts } from '../posts/useMemberPosts'
import { Instagram } from './Instagram'
import { profilePosts } from './profilePosts'

jest.mock('../../components/Icon', () => ({ Icon: () => null }))

const Photos = () => {
  const { list } = useMemberPosts('hannah', profilePosts)
  return <Instagram person={{ _id: 'hannah' }} header={<View />} list={list} />
}

test('a picture shows, however many posts without one follow it', async () => {
  const world = createWorld()
  seed(world)
  const [first] = world.posts.filter(({ by, as, postImage }) => by === 'hannah' && !as && postImage)
  for (let i = 0; i < 20; i++)
    world.posts.push({ ...first, _id: `text ${i}`, at: Date.now() - i, description: '', postImage: '' })
  signInTo(world, 'maria')
  render(
    <Provider store={AppStore().store}>
      <Photos />
    </Provider>,
  )
  await screen.findByRole('imagebutton', { name: first.description })
})
