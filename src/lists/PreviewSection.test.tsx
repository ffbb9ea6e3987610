import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { PreviewSection } from './PreviewSection'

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
