import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ServerRecord } from '../../types'
import { EntityListCard, type EntityType } from './EntityListCard'

const show = (type: EntityType, item?: ServerRecord, tapAction?: () => void) =>
  render(<EntityListCard type={type} data={{ item }} tapAction={tapAction} />)

test.each<[EntityType, ServerRecord, string[]]>([
  [
    'user',
    { firstName: 'Ann', suffix: 'Jr.', username: 'Ann Lee', distance: 0.3, endorsedCount: 1.9 },
    ['Ann Jr.', '@ann_lee', '1 Mile', '1 Endorsement'],
  ],
  [
    'parish',
    { name: 'Holy Cross', userName: 'Holy.Cross', distance: 1.4 },
    ['Holy Cross', '@holycross', '1 Mile'],
  ],
  ['group', { groupName: 'Choir', distance: 2.6, endorsedCount: -3 }, ['Choir', '3 Miles', '0 Endorsements']],
  [
    'business',
    { businessName: 'Bakery', distance: '5', endorsedCount: 'many' },
    ['Bakery', '5 Miles', '0 Endorsements'],
  ],
  ['businessCategory', { businessName: 'Bakery', distance: '1' }, ['Bakery', '1 Mile']],
  ['event', { eventName: 'Festival', distance: 0 }, ['Festival', '1 Mile', '0 Endorsements']],
])('a %s card says who, how far and how endorsed', (type, record, texts) => {
  show(type, record)
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy()
})

test('a press hands over the record, and a missing record shows nothing', () => {
  const open = jest.fn()
  const record = { _id: 'g1', groupName: 'Choir' }
  show('group', record, open)
  fireEvent.press(screen.getByText('Choir'))
  expect(open).toHaveBeenCalledWith(record)
  screen.unmount()
  show('group')
  expect(screen.queryByText(/Endorsements/)).toBeNull()
})
