import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { Strings } from '../localization/Strings'
import { NavigationService } from '../navigation/NavigationService'
import type { Answer } from '../network/request'
import type { LinkButton } from '../records/PageRecord'
import { AppStore } from '../store/AppStore'
import { closeDialog, currentNotices } from '../utils/notices'
import { Form } from './Form'

const { Navigator, Screen } = createStackNavigator() as any

interface Sent {
  values: unknown
  answer: (outcome: Answer['outcome']) => Promise<void>
}
const start = { words: '', source: '', buttons: [] as LinkButton[] }

const Verse = ({ sent, onSaved }: { sent: Sent[]; onSaved?: () => void }) => (
  <Form
    title="Verse"
    start={start}
    fields={() => [
      { type: 'text', name: 'words', label: 'Words', isRequired: true },
      { type: 'web', name: 'source', label: 'Source' },
      { type: 'links', name: 'buttons', label: 'Buttons' },
    ]}
    save={values => () =>
      new Promise(resolve => {
        sent.push({ values, answer: outcome => act(async () => resolve({ outcome, reply: { code: 0 } })) })
      })
    }
    onSaved={onSaved}
  />
)

/** A form over another screen. Gives what it sends, to be answered. */
const open = (onSaved?: () => void) => {
  const sent: Sent[] = []
  render(
    <Provider store={AppStore().store}>
      <NavigationContainer
        ref={NavigationService.setTopLevelNavigator}
        initialState={{ index: 1, routes: [{ name: 'Below' }, { name: 'Verse' }] }}
      >
        <Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Screen name="Below">{() => null}</Screen>
          <Screen name="Verse">{() => <Verse sent={sent} onSaved={onSaved} />}</Screen>
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return sent
}
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)
const save = () => fireEvent.press(screen.getByText('SAVE'))
const route = () => NavigationService.current()?.name
const back = () => act(() => NavigationService.back())

test('what is wrong stands at its field until it is mended, and nothing is sent', () => {
  const sent = open()
  type('Source', 'nowhere')
  type('Words', '\u200b')
  expect(screen.queryByRole('alert')).toBeNull()
  save()
  const told = () => screen.queryAllByRole('alert').map(({ props }) => props.children)
  expect(told()).toEqual(['Please Enter Words', Strings.enterValidUrl])
  type('Words', 'Rejoice')
  expect(told()).toEqual([Strings.enterValidUrl])
  expect(sent).toEqual([])
})

test('a save is sent once, what was typed survives its failure, and success closes the form', async () => {
  const sent = open()
  type('Words', 'Rejoice')
  const button = screen.getByText('SAVE')
  act(() => {
    fireEvent.press(button)
    fireEvent.press(button)
  })
  expect(sent).toHaveLength(1)
  back()
  expect(route()).toBe('Verse')
  await sent[0].answer('refused')
  expect(route()).toBe('Verse')
  expect(screen.getByLabelText('Words').props.value).toBe('Rejoice')
  save()
  await sent[1].answer('ok')
  expect(route()).toBe('Below')
  expect(currentNotices().dialogs).toEqual([])
})

test('a changed form asks before it is left, an untouched one does not', () => {
  open()
  type('Words', 'Rejoice')
  back()
  expect(route()).toBe('Verse')
  const [{ text, buttons }] = currentNotices().dialogs
  expect(text).toBe(Strings.discardPost)
  closeDialog()
  act(() => buttons?.at(-1)?.onPress?.())
  expect(route()).toBe('Below')
  screen.unmount()

  open()
  fireEvent.press(screen.getByLabelText('Go Back'), { nativeEvent: {} })
  expect(route()).toBe('Below')
})

test('a form that stays open after a save asks again once it is changed', async () => {
  const sent = open(() => {})
  type('Words', 'Rejoice')
  save()
  await sent[0].answer('ok')
  type('Words', 'Rejoice always')
  back()
  expect(route()).toBe('Verse')
  closeDialog()
  save()
  await sent[1].answer('ok')
  back()
  expect(route()).toBe('Below')
})

test('the end of the session closes a changed form without a question', () => {
  open()
  type('Words', 'Rejoice')
  act(() => NavigationService.startOver('Below' as never))
  expect(route()).toBe('Below')
  expect(currentNotices().dialogs).toEqual([])
})

test('a link button that was not added yet is saved too, or told of when half of it is missing', () => {
  const sent = open()
  type('Words', 'Rejoice')
  type(Strings.enterBtnName, 'Give')
  save()
  expect(sent).toEqual([])
  expect(screen.getByRole('alert')).toHaveTextContent(Strings.typeAUrl)
  type(Strings.enterBtnUrl, 'example.org')
  save()
  expect(sent[0].values).toMatchObject({
    buttons: [{ btnName: 'Give', btnUrl: 'http://example.org', btnColor: 'green' }],
  })
})
