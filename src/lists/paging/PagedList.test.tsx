import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useCallback, useState } from 'react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { Strings } from '../../localization/Strings'
import type { Outcome } from '../../network/request'
import type { ServerRecord } from '../../types'
import { PagedList } from './PagedList'
import { type PageRequest, usePagedList } from './usePagedList'

// Rows have no height here: the list is always at its end and goes on by itself.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
}))

/** What the server will answer, one page after the other. */
let answers: Outcome[] = []
let asked: PageRequest[] = []
/** Leaves the first page alone, as another list does that starts over with the same rows. */
let startOver = () => {}

const List = () => {
  const [rows, setRows] = useState<ServerRecord[]>([])
  const load = useCallback(
    (page: PageRequest) => async () => {
      asked.push(page)
      const outcome = answers.shift() ?? 'end'
      const found = Array.from({ length: page.limit }, (_, i) => ({ _id: `${page.skip + i}` }))
      if (outcome === 'ok') setRows(held => [...held.slice(0, page.skip), ...found])
      return { outcome, reply: {} as any }
    },
    [],
  )
  startOver = () => setRows(held => held.slice(0, 3))
  const paging = usePagedList(load, rows, { limit: 3 })
  return (
    <PagedList {...paging} rows={rows} empty="Nobody here" renderRow={row => <Text>Row {row._id}</Text>} />
  )
}

const open = async (...next: Outcome[]) => {
  answers = next
  asked = []
  render(
    <Provider store={createStore(() => ({}), applyMiddleware(thunk))}>
      <List />
    </Provider>,
  )
  await act(async () => {})
}
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)))

const skips = () => asked.map(({ skip }) => skip)

test('a lost first page is told, not shown as an empty list, and asked for again', async () => {
  await open('lost', 'ok')
  expect(screen.queryByText('Nobody here')).toBeNull()
  await press(Strings.refrsh)
  expect(screen.getByText('Row 2')).toBeTruthy()
  expect(skips().slice(0, 2)).toEqual([0, 0])
})

test('a lost next page keeps the rows and is not skipped', async () => {
  await open('ok', 'lost', 'ok')
  expect(screen.getByText('Row 2')).toBeTruthy()
  expect(await screen.findByText(Strings.couldNotLoad)).toBeTruthy()
  await press(Strings.refrsh)
  expect(screen.getByText('Row 5')).toBeTruthy()
  expect(screen.queryByText(Strings.couldNotLoad)).toBeNull()
  expect(skips().slice(0, 3)).toEqual([0, 3, 3])
})

test('an empty list says so, and asks no further', async () => {
  await open('end')
  expect(screen.getByText('Nobody here')).toBeTruthy()
  expect(skips()).toEqual([0])
})

test('a list that has ended reads on after another one has started over with its rows', async () => {
  await open('ok', 'ok', 'end', 'ok')
  expect(skips()).toEqual([0, 3, 6])
  await act(async () => startOver())
  expect(skips().slice(3)).toEqual([3, 6])
})

test('a record that cannot be drawn leaves its place to the next one', async () => {
  // React tells of every error that a boundary has caught.
  const told = jest.spyOn(console, 'error').mockImplementation(() => {})
  const draw = (row: any) => (
    <PagedList rows={[row]} renderRow={({ name }) => <Text>{name.toUpperCase()}</Text>} />
  )
  const { rerender } = render(draw({ _id: '1' }))
  expect(screen.getByText(Strings.rowNotShown)).toBeTruthy()
  rerender(draw({ _id: '1', name: 'Ann' }))
  expect(screen.getByText('ANN')).toBeTruthy()
  await act(async () => {})
  told.mockRestore()
})
