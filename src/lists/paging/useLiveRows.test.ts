import { act, renderHook } from '@testing-library/react-native'
import { AppEventBus } from '../../utils/AppEventBus'
import { useLiveRows } from './useLiveRows'

test('whoever is blocked is gone from every list but the one that shows who is blocked', () => {
  const rows = [{ _id: 'ann' }, { _id: 'soup', userId: 'ann' }, { _id: 'ben' }]
  const { result } = renderHook(() => [useLiveRows(rows)[0], useLiveRows(rows, true)[0]])
  act(() => AppEventBus.emit('recordChanged', { id: 'ann', changes: { blockStatus: true } }))
  expect(result.current).toEqual([[{ _id: 'ben' }], [{ _id: 'ann', blockStatus: true }, ...rows.slice(1)]])
})
