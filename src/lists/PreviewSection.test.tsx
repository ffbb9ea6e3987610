import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { PreviewSection } from './PreviewSection'
import { Sections } from './Sections'

test('rows that got lost on their way to an open preview can be asked for again', () => {
  const retry = jest.fn()
  const rows = ['a', 'b', 'c', 'd'].map(_id => ({ _id }))
  const draw = ({ _id }: { _id: string }) => <Text>{_id}</Text>
  render(
    <PreviewSection title="People" rows={rows} renderRow={draw} loadMore={jest.fn()} {...{ retry }} failed />,
  )
  expect(screen.queryByText('Refresh')).toBeNull()
  fireEvent.press(screen.getByLabelText('See More: People'))
  expect(screen.getByText('d')).toBeTruthy()
  fireEvent.press(screen.getByText('Refresh'))
  expect(retry).toHaveBeenCalled()
})

test('rows wait for the section above them, which would push them down, but not for one that got lost', () => {
  jest.useFakeTimers()
  const draw = ({ _id }: { _id: string }) => <Text>{_id}</Text>
  const sections = (...loading: boolean[]) => (
    <Sections>
      {loading.map((isLoading, i) => (
        <PreviewSection
          key={i}
          title=""
          rows={isLoading ? [] : [{ _id: `row ${i}` }]}
          loading={isLoading}
          renderRow={draw}
        />
      ))}
    </Sections>
  )
  const { rerender } = render(sections(true, true, true))
  rerender(sections(true, false, true))
  expect(screen.queryByText('row 1')).toBeNull()
  rerender(sections(false, false, true))
  expect(screen.getByText('row 1')).toBeTruthy()

  rerender(sections(false, true, false))
  expect(screen.queryByText('row 2')).toBeNull()
  act(() => jest.advanceTimersByTime(5000))
  expect(screen.getByText('row 2')).toBeTruthy()

  // Such as what the next search finds.
  rerender(sections(true, true, true))
  act(() => jest.advanceTimersByTime(1000))
  rerender(sections(true, true, false))
  expect(screen.queryByText('row 2')).toBeNull()
})
