import { addPerson } from '../../../../server/people'
import { createWorld } from '../../../../server/world'
import { signInTo } from '../../../network/localServer'
import { AppStore } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { followPage } from './followPage'

test('whoever follows a church of the directory follows its page in the app', async () => {
  const world = createWorld()
  signInTo(world, addPerson(world, { email: '', firstName: 'Ann', lastName: 'Lee', username: '@ann' })._id)
  const told = jest.spyOn(AppEventBus, 'emit')
  await AppStore().store.dispatch(followPage('parish', { id: '20100', name: 'St. Anne Church' }, true))
  const [page] = world.parish
  for (const id of ['20100', page._id])
    expect(told).toHaveBeenCalledWith('recordChanged', { id, changes: { parishjoinstatus: 2 } })
})
