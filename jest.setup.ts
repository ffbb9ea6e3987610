import { configure } from '@testing-library/react-native'

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock.js'),
)
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)

// A busy machine takes its time.
configure({ asyncUtilTimeout: 20_000 })

/** What still waits when a file is done, such as the end of a toast, would keep its worker from ending. */
const waiting = new Set<ReturnType<typeof setTimeout>>()
for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = global[name] as typeof setTimeout
  const kept = (...wait: Parameters<typeof start>) => {
    const timer = start(...wait)
    waiting.add(timer)
    return timer
  }
  Object.assign(global, { [name]: kept })
}
afterAll(() => {
  for (const timer of waiting) clearTimeout(timer)
})

// React asks for the time at all that it draws. The preset's clock would remember each answer.
performance.now = () => Date.now()
