import { act, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppStore } from '../../../store/AppStore'
import { ManageRoles } from './PageRoles'

test('who runs a page is shown, and opens nothing when the server tells the name alone', async () => {
  const admin = [{ name: 'Ann Reyes', adminStatus: 2 }]
  const coAdmin = [{ name: 'Ben Okafor' }, { _id: 'claire', name: 'Claire Thompson' }]
  global.fetch = jest.fn(async () => ({
    json: async () => ({ code: 200, response: { data: [], admin, coAdmin } }),
  })) as any
  const route = { key: 'k', name: 'ManageRoles', params: { id: 'choir' } } as const
  render(
    <Provider store={AppStore().store}>
      <ManageRoles navigation={{ goBack: jest.fn() } as any} route={route} />
    </Provider>,
  )
  await act(() => new Promise<void>(resolve => setTimeout(resolve, 20)))
  expect(screen.getByText(/Ann Reyes/)).toBeTruthy()
  expect(screen.queryByRole('button', { name: /Ann Reyes|Ben Okafor/ })).toBeNull()
  expect(screen.getByRole('button', { name: /Claire Thompson/ })).toBeTruthy()
})
