import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { read } from '../core/database'
import { ChatBusinessPage } from './rooms'

jest.mock('../../../components/Icon', () => ({ Icon: () => null }))
jest.mock('../core/database', () => ({ ...jest.requireActual('../core/database'), read: jest.fn() }))

test('a room behind a notice that got lost can be asked for again', async () => {
  const goBack = jest.fn()
  const props = { navigation: { goBack }, route: { params: { chatRoomId: 'maria-bakery-grace' } } }
  jest.mocked(read).mockRejectedValueOnce(new Error('Client is offline'))
  render(<ChatBusinessPage {...(props as unknown as ScreenProps<'ChatBusinessPage'>)} />)
  const again = await screen.findByRole('button', { name: Strings.refrsh })
  expect(goBack).not.toHaveBeenCalled()
  // By now there is no such conversation any more.
  jest.mocked(read).mockResolvedValue(null)
  fireEvent.press(again)
  await waitFor(() => expect(goBack).toHaveBeenCalled())
})
