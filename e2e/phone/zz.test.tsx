import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Opening } from '../../src/features/shell/Opening'

const see = <Found,>(find: () => Found, timeout = 10_000) => waitFor(find, { timeout })
const press = async (name: string | RegExp, i = 0) =>
  fireEvent.press(await see(() => screen.getAllByRole('button', { name }).at(i)!))
const wait = (n: number) => new Promise(r => setTimeout(r, n))

test('x', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  const app = render(<Opening />)
  const name = await see(() => screen.getByPlaceholderText(/^Username/), 60_000)
  fireEvent.changeText(name, 'maria@pewfold.example')
  fireEvent.changeText(screen.getByPlaceholderText('Password'), 'welcome123')
  await press('Sign In')
  await press('CONTINUE')
  await see(() => screen.getAllByText(/Likes/))
  // lost answer
  const real = global.fetch
  let lose = true
  global.fetch = (async (url: any, init: any) => {
    const reply = await real(url, init)
    if (lose && String(url).match(/postData$|saveComment$/)) { lose = false; throw new Error('down') }
    return reply
  }) as any
  await press('POST')
  fireEvent.changeText(await see(() => screen.getByPlaceholderText(/something/i)), 'Hello there')
  await wait(300)
  await press('Send')
  await wait(800)
  console.log('after loss', screen.queryByPlaceholderText(/something/i) ? 'open' : 'closed', screen.queryAllByText('Hello there').length)
  fireEvent.changeText(await see(() => screen.getByPlaceholderText(/something/i)), 'Hello there, all')
  await wait(300)
  await press('Send')
  await wait(2500)
  console.log('after again', screen.queryAllByText('Hello there').length, screen.queryAllByText('Hello there, all').length)
  lose = true
  await press(/Comments?$/)
  const box = await see(() => screen.getByPlaceholderText('Add a comment..'))
  fireEvent.changeText(box, 'Baa')
  await wait(100)
  await press('Send')
  await wait(30)
  console.log('sending', screen.queryAllByText('Sending...').length, screen.queryAllByText('Baa').length)
  await wait(800)
  console.log('lost', screen.queryAllByText('Try Again').length, screen.queryAllByText('Baa').length)
  await press('Try Again')
  await wait(1000)
  console.log('done', screen.queryAllByText('Try Again').length, screen.queryAllByText('Baa').length)
  app.unmount()
}, 90_000)
