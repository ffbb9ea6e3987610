import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import type { Answer } from '../network/request'
import { AppStore } from '../store/AppStore'
import { SettingRows } from './SettingRows'

test('a switch shows its new value at once, and goes back when the server refuses it', async () => {
  const sent: { isOn: boolean; answer: (outcome: Answer['outcome']) => void }[] = []
  const save = (isOn: boolean) => () =>
    new Promise<Answer>(resolve => {
      sent.push({ isOn, answer: outcome => resolve({ outcome, reply: { code: 0 } }) })
    })
  const rows = (value: boolean) => (
    <Provider store={AppStore().store}>
      <SettingRows rows={[{ title: 'Letters', switch: { value, save } }]} />
    </Provider>
  )
  render(rows(true))
  const isOn = () => screen.getByRole('switch').props.value
  const turn = (on: boolean) => fireEvent(screen.getByRole('switch'), 'valueChange', on)
  const turnOff = () => turn(false)
  turnOff()
  expect([sent[0].isOn, isOn()]).toEqual([false, false])
  await act(async () => sent[0].answer('refused'))
  expect(isOn()).toBe(true)
  turnOff()
  await act(async () => sent[1].answer('ok'))
  expect(isOn()).toBe(false)

  // The screen around it hears of the first change only while the next one is on its way.
  turn(true)
  screen.rerender(rows(false))
  expect(isOn()).toBe(true)
  await act(async () => sent[2].answer('ok'))
  expect(isOn()).toBe(true)
})
