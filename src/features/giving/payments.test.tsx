import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { WebView } from 'react-native-webview'
import { Provider } from 'react-redux'
import type { Call } from '../../../server/http'
import { stripe, wepay } from '../../../server/outside/cards'
import { seed } from '../../../server/seed/seed'
import { createWorld } from '../../../server/world'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { AppStore } from '../../store/AppStore'
import { put } from '../../store/actions'
import { signInTo } from '../../testing/localServer'
import { closeAllDialogs, currentNotices } from '../../utils/notices'
import { BankDetails, CreditCardDetails, CreditCardView } from './CardForms'
import { CardSelection } from './CardSelection'
import { DonationProcess } from './DonationProcess'
import { WebPagePay } from './PaymentPages'
import { paymentRequest, savePayment, seenGifts } from './payment'
import type { DonationParams } from './records'
import { ThankYouForDonating, ThankYouscreen } from './ThankYou'
import { transactionLists } from './TransactionList'

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))
const { Navigator, Screen } = createStackNavigator() as any
const { store } = AppStore()

let world: ReturnType<typeof createWorld>
/** Paths whose answers get lost, after the server has acted. */
let lost: string[]
/** Paths that the server refuses. */
let refused: string[]
const asked: string[] = []
beforeEach(() => {
  world = createWorld()
  seed(world, 0)
  world.settings.silenceSeconds = 0
  lost = []
  refused = []
  asked.length = 0
  signInTo(world, 'maria')
  const server = global.fetch
  const processors = { stripe: stripe(world), wepay: wepay(world) }
  /** Those who carry payments out, as the app's own server is played. */
  const process = async (
    path: string,
    { headers, body }: { headers: Record<string, string>; body: string },
  ) => {
    const [name, ...rest] = path.split('/').slice(2)
    const sent = name === 'stripe' ? Object.fromEntries(new URLSearchParams(body)) : JSON.parse(body)
    const call = { method: 'POST', headers: { authorization: headers.Authorization }, body: sent }
    const answer = await processors[name as keyof typeof processors](call as Call, rest.join('/'))
    return { json: async () => answer?.body }
  }
  global.fetch = (async (address: string, options: any) => {
    const path = new URL(address).pathname
    asked.push(path.split('/').pop() ?? '')
    if (refused.some(end => path.endsWith(end))) return { json: async () => ({ code: 400, msg: 'Not now.' }) }
    const reply = await (path.startsWith('/outside/') ? process(path, options) : server(address, options))
    if (lost.some(end => path.endsWith(end))) throw new Error('The connection was lost')
    return reply
  }) as typeof fetch
})
afterEach(() => {
  store.dispatch(put('SETTINGS_LOGOUT', undefined))
  closeAllDialogs()
})

const navigator = createNavigationContainerRef<any>()
const push = jest.fn((key: string) => {
  if (key.startsWith('ThankYou')) navigator.dispatch(StackActions.push(key))
})
/** Opens a screen as the last step of a gift. */
const open = (Shown: ComponentType<any>, params: object, key = 'Shown') => {
  push.mockClear()
  jest.spyOn(NavigationService, 'navigateToStackAction').mockImplementation(push)
  const routes = ['Below', 'PaymentSelection', key].map(name => ({ name }))
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigator} initialState={{ index: 2, routes }}>
        <Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Screen name="Below">{() => null}</Screen>
          <Screen name="PaymentSelection">{() => null}</Screen>
          <Screen name={key}>{() => <Shown navigation={{ push }} route={{ params }} />}</Screen>
          <Screen name="ThankYouForDonating" component={ThankYouForDonating} />
          <Screen name="ThankYouscreen" initialParams={{}} component={ThankYouscreen} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
}
const settle = () => act(() => new Promise<void>(done => setTimeout(done, 30)))
const press = async (text: string | RegExp) => {
  fireEvent.press(screen.getByText(text))
  await settle()
}
const fill = (texts: Record<string, string>) => {
  for (const [label, text] of Object.entries(texts)) fireEvent.changeText(screen.getByLabelText(label), text)
}
const answer = async (text: string) => {
  const chosen = currentNotices().dialogs[0].buttons?.find(button => button.text === text)
  closeAllDialogs()
  await act(async () => chosen?.onPress?.())
  await settle()
}
/** What the donor is told. */
const told = () => currentNotices().dialogs.map(({ text }) => text)
const taken = () => world.payments.filter(({ chargedWith }) => chargedWith && !/^seed/.test(chargedWith))

const gift: DonationParams = {
  id: 'st-brigid',
  postOnType: 'parish',
  name: 'St. Brigid',
  portal: 1,
  amount: 20,
  beneficiary: 'General fund',
  isRecurring: false,
  repeatType: '',
  note: '',
}
const payment = async (portal: number) =>
  (await store.dispatch(savePayment(paymentRequest({ ...gift, portal }, '20.88'), portal)))!.payment

const card = (number: string) => ({
  [Strings.name]: 'Maria Santos',
  [Strings.email]: 'maria@pewfold.example',
  [Strings.cardsNumber]: number,
  [Strings.Cvv]: '123',
  [Strings.enterYourLocation]: 'San Antonio',
  [Strings.zip]: '78205',
})
const fillCard = async (number: string) => {
  fill(card(number))
  for (const [select, option] of [
    [Strings.expiryMonth, '04'],
    [Strings.expiryYear, String(new Date().getFullYear() + 3)],
  ]) {
    fireEvent.press(screen.getByLabelText(new RegExp(`^${select}`)))
    await press(option)
  }
}

test.each([
  ['4242424242424242', ''],
  ['4000000000000002', 'Your card was declined.'],
  ['4000000000000069', 'Your card has expired.'],
  ['4000000000000127', 'Your card’s security code is incorrect.'],
  ['4000000000000341', 'Your card was declined. Nothing has been charged.'],
])('a new card %s: %s', async (number, refusal) => {
  for (const portal of [1, 2]) {
    const before = taken().length
    open(CreditCardDetails, await payment(portal))
    await fillCard(number)
    await press('PAY $20.88')
    expect({ portal, told: told() }).toEqual({ portal, told: refusal ? [refusal] : [] })
    expect(push.mock.calls).toEqual(refusal ? [] : [['ThankYouForDonating']])
    expect(taken()).toHaveLength(before + (refusal ? 0 : 1))
    // Nothing of the card stays below the thanks.
    expect(screen.queryAllByLabelText(Strings.cardsNumber)).toHaveLength(refusal ? 1 : 0)
    closeAllDialogs()
    screen.unmount()
  }
})

test('nothing is charged when the processor does not answer', async () => {
  open(CreditCardDetails, await payment(1))
  await fillCard('4242424242424242')
  lost = ['tokens']
  await press('PAY $20.88')
  expect([told(), taken()]).toEqual([[Strings.networkRequestFailed], []])
  expect(asked).not.toContain('makeDonation')
})

const saved = { credit_card_id: 3100201, last_four: '4242', expiration_month: 3, expiration_year: 2040 }
const bySavedCard = { ...gift, portal: 2, isPaymentTypeCard: true, isRecentSelected: true, recentCard: saved }
/** Comes to the last step with a gift, and pays. */
const give = async (amount = 20) => {
  open(DonationProcess, { ...bySavedCard, amount }, 'DonationProcess')
  await settle()
  await press(Strings.makePayment)
}
const giveAnew = (amount?: number) => {
  closeAllDialogs()
  screen.unmount()
  return give(amount)
}

/** Opens the transactions that the donor is sent to before anything else is paid. */
const lookAtTransactions = async (shown = Strings.giftPaid) => {
  const opened = jest.spyOn(NavigationService, 'navigateToStackAction').mockImplementation()
  expect(told()).toEqual([Strings.giftUnheard])
  await answer(Strings.transactions)
  const [key, params] = opened.mock.lastCall as [keyof typeof transactionLists, object]
  opened.mockRestore()
  const List = transactionLists[key]
  const { unmount } = render(
    <Provider store={store}>
      <NavigationContainer>
        <Navigator>
          <Screen name="List">{() => <List {...({ route: { params } } as any)} />}</Screen>
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  await settle()
  expect(screen.getAllByText(shown)).toHaveLength(taken().length)
  unmount()
}

test('after a gift without an answer, nothing is paid before the donor has seen the transactions', async () => {
  world.payments = []
  lost = ['makeDonation']
  await give()
  expect([told(), taken().length]).toEqual([[Strings.giftUnheard], 1])
  expect(push).not.toHaveBeenCalled()
  lost = ['myDonations']
  for (const amount of [20, 30]) {
    await giveAnew(amount)
    expect([told(), taken().length]).toEqual([[Strings.giftUnheard], 1])
  }
  lost = []
  screen.unmount()
  refused = ['myDonations']
  await lookAtTransactions('Not now.')
  refused = []
  await give()
  expect([told(), taken().length]).toEqual([[Strings.giftUnheard], 1])
  screen.unmount()
  await lookAtTransactions()
  await give()
  expect([told(), taken().length]).toEqual([[], 2])
  expect(push.mock.calls).toEqual([['ThankYouForDonating']])
})

test.each([
  ['fails', '{"code":500}', 500],
  ['does not say whether it has', '{"code":200,"response":{"paymentResponse":{"status":null}}}', 200],
])('a server that %s may have charged all the same', async (_, text, status) => {
  const { fetch } = global
  global.fetch = (async (address: string, options: any) => {
    const reply = await fetch(address, options)
    return address.endsWith('makeDonation') ? new Response(text, { status }) : reply
  }) as typeof global.fetch
  await give()
  expect(told()).toEqual([Strings.giftUnheard])
})

test.each([
  ['the last step', DonationProcess, 'DonationProcess', bySavedCard],
  ['the choice of a card', CardSelection, 'CardSelection', { ...gift, portal: 2, recentCards: [saved] }],
])('Back after the thanks leads out of the gift: %s', async (_, Shown, key, params) => {
  open(Shown, params, key)
  await settle()
  if (key === 'CardSelection') fireEvent.press(screen.getByRole('radio'))
  await press(key === 'CardSelection' ? 'Pay $20.00' : Strings.makePayment)
  expect(navigator.getCurrentRoute()?.name).toBe('ThankYouForDonating')
  act(() => navigator.goBack())
  expect(navigator.getCurrentRoute()?.name).toBe('Below')
})

test('a bank account is charged as a bank account of a person', async () => {
  open(BankDetails, await payment(1))
  fill({
    [Strings.Name]: 'Maria Santos',
    [Strings.BankName]: 'River Bank',
    [Strings.routingNumber]: '110000000',
  })
  await press('PAY $20.88')
  expect(screen.getByText(Strings.pleaseEnterAccountNumber)).toBeTruthy()
  expect(asked).not.toContain('tokens')
  fill({ [Strings.BankAccountNumber]: '000123456789' })
  await press('PAY $20.88')
  expect(push.mock.calls).toEqual([['ThankYouForDonating']])
  expect(taken()).toMatchObject([{ amount: 20.88, paymentStatus: 0 }])
})

test.each([
  ['a registered gift', CreditCardDetails],
  ['a gift that was not registered', CreditCardView],
])('a card form pays anew, under another mark, after an answer that got lost: %s', async (_, Shown) => {
  world.payments = []
  const isShort = Shown === CreditCardView
  open(Shown, isShort ? { id: 'st-brigid', postOnType: 'parish', amount: 50 } : await payment(1))
  const button = isShort ? /^PROCESS/ : /^PAY/
  const refused = '4000000000000341'
  if (isShort) fill({ [Strings.cardsNumber]: refused, [Strings.validity]: '0440', [Strings.Cvv]: '123' })
  else await fillCard(refused)
  await press(button)
  expect([told(), taken()]).toEqual([['Your card was declined. Nothing has been charged.'], []])
  closeAllDialogs()
  fill({ [Strings.cardsNumber]: '4242424242424242' })
  lost = isShort ? ['makePayment'] : ['makeDonation']
  await press(button)
  lost = []
  expect([told(), taken().length]).toEqual([[Strings.giftUnheard], 1])
  closeAllDialogs()
  await press(button)
  expect([told(), taken().length]).toEqual([[Strings.giftUnheard], 1])
  // The list loads while the form stays open below.
  closeAllDialogs()
  act(() => store.dispatch(seenGifts('oneTime', 'st-brigid')))
  await press(button)
  expect([told(), taken().length]).toEqual([[], 2])
  expect(push).toHaveBeenCalledTimes(1)
})

test('a gift that was paid on the processor’s page is reported until the server has heard of it', async () => {
  const { paymentId, checkOutId } = await payment(2)
  const [registered] = world.payments.filter(({ _id }) => _id === paymentId)
  registered.isConfirmed = true
  open(WebPagePay, { url: 'https://pay.example', paymentId })
  const complete = async () => {
    const { onNavigationStateChange } = screen.UNSAFE_getByType(WebView).props as any
    onNavigationStateChange({ url: `https://pay.example/checkout_complete/${checkOutId}` })
  }
  lost = ['updatePaymentDetails']
  // Phones tell of a page more than once.
  await act(async () => {
    complete()
    complete()
  })
  await settle()
  expect(told()).toEqual([Strings.networkRequestFailed])
  lost = []
  await act(async () => currentNotices().dialogs[0].buttons?.[0].onPress?.())
  await settle()
  expect(currentNotices().toast).toBe(Strings.thanksForDonatingText)
  await act(complete)
  await settle()
  expect(asked.filter(path => path === 'updatePaymentDetails')).toHaveLength(2)
})
