import { addPerson } from '../../../../server/people'
import { createWorld } from '../../../../server/world'
import { AppStore } from '../../../store/AppStore'
import { signInTo } from '../../../testing/localServer'
import { AppEventBus } from '../../../utils/AppEventBus'
import { followPage } from './followPage'

test('a church of the directory and its page in the app are followed and left as one', async () => {
  const world = createWorld()
  signInTo(world, addPerson(world, { email: '', firstName: 'Ann', lastName: 'Lee', username: '@ann' })._id)
  const { store } = AppStore()
  const told = jest.spyOn(AppEventBus, 'emit')
  await store.dispatch(followPage('parish', { id: '20100', name: 'St. Anne Church' }, true))
  const [page] = world.parish
  for (const id of ['20100', page._id])
    expect(told).toHaveBeenCalledWith('recordChanged', { id, changes: { parishjoinstatus: 2 } })
  const followed = () => store.getState().parishReducer.myParishIds.massTimeParish
  expect(followed()).toEqual(['20100'])

  await store.dispatch(followPage('parish', { _id: page._id, privacyType: 1 }, false))
  for (const id of ['20100', page._id])
    expect(told).toHaveBeenCalledWith('recordChanged', { id, changes: { parishjoinstatus: 0 } })
  expect(followed()).toEqual([])
})
