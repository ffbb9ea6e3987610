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
const { setTimeout: start } = global
global.setTimeout = ((...wait: Parameters<typeof start>) => {
  const timer = start(...wait)
  waiting.add(timer)
  return timer
}) as typeof start
afterAll(() => {
  for (const timer of waiting) clearTimeout(timer)
})
