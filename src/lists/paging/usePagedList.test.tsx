import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { setConnectivityStatus } from '../../device/online'
import type { Answer, Outcome } from '../../network/request'
import { inUse } from '../../platform/inUse'
import { AppEventBus } from '../../utils/AppEventBus'
import { closeErrorToast, currentNotices } from '../../utils/notices'
import { type PageRequest, usePagedList } from './usePagedList'

/** What has been asked for, and how to answer it, in any order. */
const asked: { text: string; answer: (outcome: Outcome) => void }[] = []
/** How many rows have moved down since the list was first asked for: so many come again. */
let moved = 0
/** How many rows there are, and those that the server leaves out of its pages. */
let total = 0
let hidden: number[] = []
const loads = Object.fromEntries(
  ['ann', 'ben'].map(name => [
    name,
    ({ skip, limit }: PageRequest) =>
      async () => {
        const outcome = await new Promise<Outcome>(answer =>
          asked.push({ text: `${name} ${skip}+${limit}`, answer }),
        )
        if (outcome === 'ok')
          hold(held => [
            ...held.slice(0, skip),
            ...Array.from({ length: Math.max(0, Math.min(limit, total - skip)) }, (_, i) => skip + i)
              .filter(place => !hidden.includes(place))
              .map(place => ({ _id: `${name} ${place - moved}`, name })),
          ])
        return { outcome, reply: { msg: 'Members only' } } as Answer
      },
  ]),
)
interface Row {
  _id: string
  name: string
}
let hold: (change: (held: Row[]) => Row[]) => void

const listeners = new Set<() => void>()
let isInFront = true
const navigation = {
  isFocused: () => isInFront,
  addListener(_event: string, tell: () => void) {
    listeners.add(tell)
    return () => listeners.delete(tell)
  },
}
const store = createStore(() => ({}), applyMiddleware(thunk))

const open = (kept: Row[] = []) => {
  asked.length = 0
  moved = 0
  total = 100
  hidden = []
  isInFront = true
  closeErrorToast()
  return renderHook(
    ({ name, isBack }: { name: string; isBack?: boolean }) => {
      const [held, setHeld] = useState(kept)
      hold = setHeld
      return usePagedList(loads[name], held, { limit: 2, isBack, showsHeld: kept.length > 0 })
    },
    {
      initialProps: { name: 'ann' } as { name: string; isBack?: boolean },
      wrapper: ({ children }) => (
        <Provider store={store}>
          <NavigationContext.Provider value={navigation as any}>{children}</NavigationContext.Provider>
        </Provider>
      ),
    },
  )
}
type List = ReturnType<typeof open>

type Step = (list: List) => void
const answer =
  (request: number, outcome: Outcome): Step =>
  () =>
    asked[request].answer(outcome)
const press =
  (move: 'refresh' | 'reload' | 'loadMore' | 'retry'): Step =>
  ({ result }) =>
    result.current[move]()
const of =
  (name: string): Step =>
  ({ rerender }) =>
    rerender({ name })
const blockFirst: Step = () =>
  AppEventBus.emit('recordChanged', { id: 'ann 0', changes: { blockStatus: true } })
const comeBackToOthers: Step = ({ rerender }) => rerender({ name: 'ann', isBack: true })
const cover =
  (isCovered: boolean): Step =>
  () => {
    isInFront = !isCovered
    for (const tell of listeners) tell()
  }

/** What the user sees: the rows, and how the list is getting on. */
const seen = ({ result: { current } }: List) => {
  const signs = (['loading', 'refreshing', 'loadingMore', 'failed'] as const).filter(sign => current[sign])
  const told = [current.refusal, currentNotices().toast]
  return [...current.rows.map(({ name }) => name), ...signs, ...told].filter(Boolean).join(' ')
}

const first = answer(0, 'ok')
const moveDown: Step = () => {
  moved = 1
}
const there =
  (rows: number): Step =>
  () => {
    total = rows
  }
const onlyThose = there(2)
const hide =
  (...places: number[]): Step =>
  () => {
    hidden = places
  }
const takeOut: Step = () => hold(held => held.slice(1))

test.each<[string, Step[], string[], string]>([
  [
    'an overtaken reply counts for nothing',
    [first, press('refresh'), press('refresh'), answer(1, 'lost')],
    ['ann 0+2', 'ann 0+2', 'ann 0+2'],
    'ann ann refreshing',
  ],
  [
    'a page is asked for once, behind the rows held',
    [first, press('loadMore'), press('loadMore')],
    ['ann 0+2', 'ann 2+2'],
    'ann ann loadingMore',
  ],
  [
    'a lost page is asked for again',
    [first, press('loadMore'), answer(1, 'lost'), press('loadMore'), press('retry'), answer(2, 'ok')],
    ['ann 0+2', 'ann 2+2', 'ann 2+2'],
    'ann ann ann ann',
  ],
  [
    'a row that comes again shows once, and the next page starts behind all that came',
    [first, moveDown, press('loadMore'), answer(1, 'ok'), press('loadMore')],
    ['ann 0+2', 'ann 2+2', 'ann 4+2'],
    'ann ann ann loadingMore',
  ],
  [
    'the server tells the end',
    [first, press('loadMore'), answer(1, 'end'), press('loadMore')],
    ['ann 0+2', 'ann 2+2'],
    'ann ann',
  ],
  [
    'so do two pages in a row without a new row',
    [first, onlyThose, press('loadMore'), answer(1, 'ok'), answer(2, 'ok'), press('loadMore')],
    ['ann 0+2', 'ann 2+2', 'ann 4+2'],
    'ann ann',
  ],
  [
    'a page that comes short, or without rows, is not the last one',
    [hide(1, 2, 3), first, press('loadMore'), answer(1, 'ok'), answer(2, 'ok')],
    ['ann 0+2', 'ann 2+2', 'ann 4+2'],
    'ann ann ann',
  ],
  [
    'where a row has been taken out, the next page starts earlier',
    [hide(1), first, press('loadMore'), answer(1, 'ok'), takeOut, press('loadMore')],
    ['ann 0+2', 'ann 2+2', 'ann 3+2'],
    'ann ann loadingMore',
  ],
  [
    'a refusal says why, and is not asked again',
    [first, press('loadMore'), answer(1, 'refused'), press('loadMore')],
    ['ann 0+2', 'ann 2+2'],
    'ann ann failed Members only',
  ],
  [
    'a lost refresh is told at once, and the list goes on as it was',
    [first, press('refresh'), answer(1, 'refused'), press('loadMore')],
    ['ann 0+2', 'ann 0+2', 'ann 2+2'],
    'ann ann loadingMore Members only',
  ],
  [
    'reloads wait for the page on its way, and are one',
    [first, press('loadMore'), press('reload'), press('reload'), answer(1, 'ok')],
    ['ann 0+2', 'ann 2+2', 'ann 0+4'],
    'ann ann ann ann',
  ],
  [
    'where a reload has brought less than was held, the next page starts behind that',
    [
      ...[first, press('loadMore'), answer(1, 'ok'), onlyThose, press('reload'), answer(2, 'ok')],
      ...[there(100), press('loadMore')],
    ],
    ['ann 0+2', 'ann 2+2', 'ann 0+4', 'ann 2+2'],
    'ann ann loadingMore',
  ],
  [
    'who comes to the end during a quiet reload gets the next page behind it',
    [first, press('reload'), press('loadMore'), answer(1, 'ok')],
    ['ann 0+2', 'ann 0+2', 'ann 2+2'],
    'ann ann loadingMore',
  ],
  [
    'the same when another reload follows, or the last one gets lost',
    [first, press('reload'), press('loadMore'), press('reload'), answer(1, 'ok'), answer(2, 'lost')],
    ['ann 0+2', 'ann 0+2', 'ann 0+2', 'ann 2+2'],
    'ann ann loadingMore',
  ],
  [
    'a reload that got lost is made up for when the connection is back',
    [first, press('reload'), answer(1, 'lost'), () => AppEventBus.emit('cameOnline')],
    ['ann 0+2', 'ann 0+2', 'ann 0+2'],
    'ann ann',
  ],
  [
    'also when the next page got lost since',
    [
      first,
      press('reload'),
      answer(1, 'lost'),
      press('loadMore'),
      answer(2, 'lost'),
      () => AppEventBus.emit('cameOnline'),
    ],
    ['ann 0+2', 'ann 0+2', 'ann 2+2', 'ann 0+2'],
    'ann ann failed',
  ],
  [
    'a reload comes before a next page that waits for the list to be in front',
    [first, press('reload'), press('loadMore'), cover(true), answer(1, 'ok'), press('reload'), cover(false)],
    ['ann 0+2', 'ann 0+2', 'ann 0+2'],
    'ann ann',
  ],
  [
    'no page is added to the rows of others, though a list that has returned to them did not get its own',
    [first, comeBackToOthers, answer(1, 'lost'), press('loadMore')],
    ['ann 0+2', 'ann 0+2', 'ann 0+4'],
    'ann ann loadingMore',
  ],
  [
    'rows are asked for anew when somebody was blocked, for others may move up',
    [first, blockFirst],
    ['ann 0+2', 'ann 0+2'],
    'ann ann',
  ],
  ["nobody else's rows are shown while waiting", [first, of('ben')], ['ann 0+2', 'ben 0+2'], 'loading'],
  [
    'nor after a failure, until their own have come',
    [first, of('ben'), answer(1, 'lost'), press('retry'), answer(2, 'ok')],
    ['ann 0+2', 'ben 0+2', 'ben 0+2'],
    'ben ben',
  ],
  [
    'a covered list asks for nothing',
    [first, cover(true), press('reload'), press('loadMore')],
    ['ann 0+2'],
    'ann ann',
  ],
  [
    'and makes up for it when it is back in front',
    [first, cover(true), press('reload'), press('reload'), cover(false)],
    ['ann 0+2', 'ann 0+2'],
    'ann ann',
  ],
])('%s', async (_name, steps, requests, result) => {
  const list = open()
  for (const step of steps)
    await act(async () => {
      step(list)
    })
  expect(asked.map(({ text }) => text)).toEqual(requests)
  expect(seen(list)).toBe(result)
})

test('what the device has kept gives way to what is new once the connection is back', async () => {
  const list = open([{ _id: 'ann 7', name: 'ann' }])
  for (const step of [answer(0, 'lost'), () => AppEventBus.emit('cameOnline'), answer(1, 'ok')])
    await act(async () => {
      step(list)
    })
  expect(asked.map(({ text }) => text)).toEqual(['ann 0+2', 'ann 0+2'])
  expect(seen(list)).toBe('ann ann')
})

test('a server that is down is asked less and less, but at once for whoever comes back to the app', async () => {
  const watch = jest.spyOn(inUse, 'watch')
  jest.spyOn(inUse, 'isNow').mockReturnValue(true)
  setConnectivityStatus(true)
  jest.useFakeTimers()
  const list = open()
  for (const step of [first, press('reload'), press('loadMore')]) await act(async () => step(list))
  /** The next page gets lost as well, each time. */
  const loseAll = async () => {
    for (let i = 1; i < asked.length; i++) await act(async () => answer(i, 'lost')(list))
    return asked.length
  }
  const pauses: number[] = []
  while (pauses.length < 5) {
    const count = await loseAll()
    let seconds = 0
    for (; asked.length === count; seconds++) await act(async () => jest.advanceTimersByTime(1000))
    pauses.push(seconds)
  }
  expect(pauses).toEqual([5, 10, 20, 40, 60])

  const count = await loseAll()
  await act(async () => watch.mock.lastCall?.[0]())
  expect(asked).toHaveLength(count + 1)
  jest.useRealTimers()
})
