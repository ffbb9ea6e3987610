import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { seed } from '../../../../server/seed/seed'
import { createWorld } from '../../../../server/world'
import { AppStore } from '../../../store/AppStore'
import { signInTo } from '../../../testing/localServer'
import { AppEventBus } from '../../../utils/AppEventBus'
import { EventsMain } from './EventsMain'

test('an invitation accepted among the events of a page is answered, also once they are read anew', async () => {
  const world = createWorld()
  seed(world)
  const concert = world.event.find(({ _id }) => _id === 'spring-concert')!
  concert.publicEvent = false
  signInTo(world, 'maria')
  const route = {
    key: 'k',
    name: 'EventsMain',
    params: { eventFor: 'group', eventForId: concert.eventForId },
  } as const
  render(
    <Provider store={AppStore().store}>
      <EventsMain navigation={{} as any} route={route} />
    </Provider>,
  )
  fireEvent.press(await screen.findByRole('button', { name: `accept ${concert.eventName}` }))
  const going = { name: `Going ${concert.eventName}`, disabled: true }
  expect(await screen.findByRole('button', going)).toBeTruthy()
  expect(world.ties.has('maria', 'follows', concert._id)).toBe(true)

  concert.eventName = 'Summer Concert'
  await act(async () => AppEventBus.emit('reloadDiscoverEvent'))
  expect(await screen.findByRole('button', { ...going, name: 'Going Summer Concert' })).toBeTruthy()
})
