import { fireEvent, render, screen } from '@testing-library/react-native'
import icons from '../../assets/icons/icons.json'
import { MediaTileCard } from '../lists/cards/MediaTileCard'
import { Strings } from '../localization/Strings'
import { Stars } from './Stars'
import { AppHeader } from './screen/AppHeader'
import { OutlineTextButton, TextButton } from './TextButton'

test.each([
  ['x'.repeat(25), 'x'.repeat(25)],
  ['x'.repeat(26), `${'x'.repeat(24)}..`],
])('a header cuts the title %s to %s', (title, shown) => {
  render(<AppHeader type="white" title={title} />)
  expect(screen.getByText(shown)).toBeTruthy()
})

test.each([
  ['white', false],
  ['blue', false],
  ['gradient', true],
])('a %s header without a way back shows an arrow: %s', (type, shown) => {
  render(<AppHeader type={type} isShowRightView rightTxt="Save" />)
  expect(!!screen.queryByLabelText(Strings.goBack)).toBe(shown)
  expect(!!screen.queryByText('Save')).toBe(!shown)
})

test.each([TextButton, OutlineTextButton])('a disabled button ignores presses', Button => {
  const press = jest.fn()
  render(<Button btnText="FOLLOW" onPress={press} disabled />)
  fireEvent.press(screen.getByText('FOLLOW'))
  expect(press).not.toHaveBeenCalled()
})

test.each([
  [4.5, ['star', 'star', 'star', 'star', 'star-half']],
  [3.7, ['star', 'star', 'star', 'star-half', 'star-outline']],
  [4.8, ['star', 'star', 'star', 'star', 'star']],
] as const)('a rating of %d shows to the half star', async (value, shown) => {
  render(<Stars value={value} />)
  const drawn = (await screen.findAllByText(/./, { hidden: true })).map(star => star.props.children)
  expect(drawn.flat().join('')).toBe(String.fromCodePoint(...shown.map(name => icons[name])))
})

test('deleting a tile does not open it, and a tile that is not tappable stays still', () => {
  const open = jest.fn()
  const remove = jest.fn()
  const tile = render(<MediaTileCard title="Talks" tappable tapHandler={open} deleteHandler={remove} />)
  fireEvent.press(screen.getByLabelText(`${Strings.delete} Talks`))
  expect(remove).toHaveBeenCalledTimes(1)
  expect(open).not.toHaveBeenCalled()
  tile.rerender(<MediaTileCard title="Talks" tapHandler={open} />)
  fireEvent.press(screen.getByText('Talks'))
  expect(open).not.toHaveBeenCalled()
})
