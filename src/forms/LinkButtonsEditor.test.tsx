import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Strings } from '../localization/Strings'
import type { LinkButton } from '../records/PageRecord'
import { closeDialog, currentNotices } from '../utils/notices'
import { LinkButtonsEditor } from './LinkButtonsEditor'

const give: LinkButton = { btnName: 'Give', btnUrl: 'https://example.org', btnColor: 'black' }

const add = (name: string, url: string) => {
  fireEvent.changeText(screen.getByPlaceholderText(Strings.enterBtnName), name)
  fireEvent.changeText(screen.getByPlaceholderText(Strings.enterBtnUrl), url)
  fireEvent.press(screen.getByText(Strings.addBtn))
}
const answer = (text: string) => {
  const { buttons } = currentNotices().dialogs[0]
  closeDialog()
  act(() => buttons?.find(button => button.text === text)?.onPress?.())
}

test.each([
  ['', '', 'writeANameForBtn'],
  ['  ', 'example.org', 'writeANameForBtn'],
  ['Give', '', 'typeAUrl'],
  ['Give', 'example', 'invalidURLs'],
] as const)('a button named "%s" for "%s" is refused', (name, url, text) => {
  const callBack = jest.fn()
  render(<LinkButtonsEditor callBack={callBack} />)
  add(name, url)
  expect(screen.getByRole('alert')).toHaveTextContent(Strings[text])
  expect(callBack).not.toHaveBeenCalled()
})

test('buttons are added at the end, with a scheme, and taken away one by one', () => {
  const callBack = jest.fn()
  render(<LinkButtonsEditor callBack={callBack} buttonList={[give]} />)
  fireEvent.press(screen.getByLabelText('cyan'))
  add(' Files ', 'ftp.example.org ')
  const files = { btnName: 'Files', btnUrl: 'http://ftp.example.org', btnColor: 'cyan' }
  expect(callBack).toHaveBeenLastCalledWith([give, files])
  expect(screen.getByText(Strings.BUTTON_NAME)).toBeTruthy()
  fireEvent.press(screen.getByLabelText(`${Strings.delete} Give`))
  expect(callBack).toHaveBeenLastCalledWith([files])
})

test.each([
  ['saved before', [give], true],
  ['added just now', undefined, false],
] as const)('clearing buttons %s tells whether a save is needed', (_, buttonList, isTold) => {
  const callBack = jest.fn()
  render(<LinkButtonsEditor callBack={callBack} buttonList={buttonList && [...buttonList]} />)
  if (!buttonList) add('Give', 'example.org')
  callBack.mockClear()

  fireEvent.press(screen.getByText(Strings.clearData))
  answer(Strings.noJustClearTheInputFields)
  expect(callBack).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText(Strings.clearData))
  answer(Strings.yesClearEvertyhing)
  expect(callBack).toHaveBeenCalledWith([])
  expect(currentNotices().dialogs.map(({ title }) => title)).toEqual(isTold ? [Strings.notee] : [])
  closeDialog()
})
