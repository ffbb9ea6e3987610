import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppStore } from '../store/AppStore'
import type { Asked, ListForm } from './listForm'
import { screensOf } from './screensOf'

interface Blocked {
  _id: string
  name: string
}
const asked: string[] = []
const unblock = { send: () => async () => ({ outcome: 'ok', reply: { code: 200 } }) as const, changes: null }

const { BlockList } = screensOf({
  BlockList: {
    title: () => 'Blocked',
    tabs: () => ({ people: 'People', pages: 'Pages' }),
    load:
      ({ tab, about, skip }: Asked<{ id: string }>, keep) =>
      async () => {
        asked.push(`${tab} of ${about.id} from ${skip}`)
        keep(['Ann', 'Ben'].map(name => ({ _id: `${tab} ${name}`, name: `${name} of ${tab}` })))
        return { outcome: 'end', reply: { code: 225 } }
      },
    buttons: () => [{ text: 'UNBLOCK', ...unblock }],
  } satisfies ListForm<Blocked, { id: string }>,
})

const open = async (id: string) => {
  render(
    <Provider store={AppStore().store}>
      <BlockList navigation={{} as never} route={{ key: 'k', name: 'BlockList', params: { id } }} />
    </Provider>,
  )
  await act(async () => {})
}
const press = (label: string) => act(async () => fireEvent.press(screen.getByLabelText(label)))

test('each tab asks for its own rows, and a row that is done with leaves the list', async () => {
  await open('maria')
  await press('UNBLOCK Ann of people')
  expect(screen.queryByText('Ann of people')).toBeNull()
  expect(screen.getByText('Ben of people')).toBeTruthy()

  await act(async () => fireEvent.press(screen.getByText('Pages')))
  expect(screen.getByText('Ann of pages')).toBeTruthy()
  expect(screen.queryByText('Ben of people')).toBeNull()
  expect(asked).toEqual(['people of maria from 0', 'pages of maria from 0'])
})

test('a list about nobody asks for nothing', async () => {
  asked.length = 0
  await open('')
  expect(asked).toEqual([])
})
