import type { ActionType } from '../store/ActionTypes'
import { put } from '../store/actions'
import type { Reducer } from '../store/slice'

export type Step = [type: ActionType, payload?: unknown]

/** What is expected of a slice: from its first state with these fields, after these actions. */
type SliceCase<State> = [
  what: string,
  before: Partial<State>,
  steps: Step | Step[],
  /** The part of the state to look at; 'same' when nothing may change, not even the state's identity. */
  after: { [Field in keyof State]?: unknown } | 'same',
]

/** The state of a slice after some actions, from its first state with some fields set. */
export const after = <State extends object>(
  reducer: Reducer<State>,
  before: Partial<State>,
  ...steps: Step[]
): State =>
  steps.reduce((state: State, [type, payload]) => reducer(state, put(type, payload)), {
    ...reducer(undefined, { type: 'START' }),
    ...before,
  })

/** For tests: a table of cases of one slice. */
export const testSlice = <State extends object>(reducer: Reducer<State>, cases: SliceCase<State>[]) =>
  it.each(cases)('%s', (_what, before, steps, expected) => {
    const list = (Array.isArray(steps[0]) ? steps : [steps]) as Step[]
    const start = after(reducer, before)
    const end = list.reduce((state, [type, payload]) => reducer(state, put(type, payload)), start)
    if (expected === 'same') expect(end).toBe(start)
    else expect(end).toMatchObject(expected)
  })

/** As many rows as asked for, with ids from `first` on. */
export const rows = (count: number, first = 0) =>
  Array.from({ length: count }, (_, i) => ({ _id: String(first + i) }))
