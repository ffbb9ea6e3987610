import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Strings } from '../../../localization/Strings'
import { AppStore } from '../../../store/AppStore'
import { CommentBox } from './CommentBox'

jest.useFakeTimers()
jest.mock('../../../components/Icon', () => ({ Icon: () => null }))

const onSend = jest.fn()
const open = (post: string) =>
  render(
    <Provider store={AppStore().store}>
      <CommentBox room={`post ${post}`} onSend={onSend} />
    </Provider>,
  )
const field = () => screen.getByLabelText(Strings.addComment)

test('a comment that was not sent is there again under its own post, until it is sent', () => {
  const first = open('one')
  fireEvent.changeText(field(), 'The pots shine')
  first.unmount()

  const other = open('two')
  expect(screen.queryByText('The pots shine')).toBeNull()
  other.unmount()

  const again = open('one')
  expect(screen.getByText('The pots shine')).toBeTruthy()
  fireEvent.press(screen.getByLabelText(Strings.send))
  expect(onSend).toHaveBeenCalledWith({ text: 'The pots shine', picks: [] })
  again.unmount()

  open('one')
  expect(screen.queryByText('The pots shine')).toBeNull()
})

test('somebody can be named with nothing else, but not while the name is being typed', () => {
  open('three')
  onSend.mockClear()
  const sendWith = (typed: string) => {
    fireEvent.changeText(field(), typed)
    fireEvent.press(screen.getByLabelText(Strings.send))
  }
  sendWith('@ann')
  expect(onSend).not.toHaveBeenCalled()
  sendWith('@ann_lee2 ')
  expect(onSend).toHaveBeenCalledWith({ text: '@ann_lee2 ', picks: [] })
})
