import { AppEventBus } from '../utils/AppEventBus'
import { duringSession } from './duringSession'

test('what ends after the session is heard by nobody', async () => {
  const heard: unknown[] = []
  const stop = jest.fn()
  const work = (result: Promise<string>) =>
    duringSession(result, stop).then(
      value => heard.push(value),
      error => heard.push(error.message),
    )
  await work(Promise.resolve('stored'))
  await work(Promise.reject(new Error('lost')))

  const slow = new Promise<string>(resolve => setTimeout(resolve, 20, 'too late'))
  work(slow)
  AppEventBus.emit('sessionEnded')
  await slow
  await new Promise(setImmediate)
  expect(heard).toEqual(['stored', 'lost'])
  expect(stop).toHaveBeenCalledTimes(1)
})
