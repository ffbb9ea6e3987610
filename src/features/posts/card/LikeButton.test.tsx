import { fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { Strings } from '../../../localization/Strings'
import { EmojiType } from '../../../records/PostRecord'
import { LikeButton } from './LikeButton'
import { reactionPictures } from './reactionPictures'

jest.mock('../../../components/Icon', () => ({ Icon: () => null }))

test('only the finger that holds the button keeps its touch from the picker', () => {
  render(<LikeButton feed={{ _id: 'post' }} index={0} actions={{}} />)
  const [frame] = screen.UNSAFE_root.findAll(({ props }) => !!props.onTouchMove)
  const isTaken = () => frame.props.onMoveShouldSetResponderCapture()
  expect(isTaken()).toBe(false)
  fireEvent(screen.getByLabelText(new RegExp(Strings.like)), 'longPress')
  expect(isTaken()).toBe(true)
  // A phone asks here for what is pressed in the picker, too.
  frame.props.onStartShouldSetResponderCapture()
  expect(isTaken()).toBe(false)
})

test.each([
  ['what can only be loved', [EmojiType.love], EmojiType.love],
  ['a post', undefined, EmojiType.like],
])('%s shows its own reaction, though the server does not say which', (_name, kinds, shown) => {
  render(
    <LikeButton feed={{ _id: '1', likeStatus: true, likeCount: 1 }} index={0} actions={{}} kinds={kinds} />,
  )
  expect(screen.UNSAFE_getByType(Image).props.source).toBe(reactionPictures[shown])
})
