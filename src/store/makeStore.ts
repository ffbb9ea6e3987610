import { type AnnotationsMap, configure, observable, observableRef } from 'mobx'
import { AppEventBus } from '../utils/AppEventBus'

// Screens assign the fields of these stores directly.
configure({ enforceActions: 'never' })

type Fields = Record<string, any>
type Named<Start> = Record<string, keyof Start & string>
type Operations<Start, Names extends Named<Start>> = {
  [Name in keyof Names]: (value: Start[Names[Name]]) => void
}

interface Options<Setters, Appenders, Reset> {
  /** Operations that set one field, by their names. */
  setters?: Setters
  /** Operations that add the given rows to a list. */
  appenders?: Appenders
  /** The operation that empties the store; its callbacks stay. */
  reset?: Reset
}

const isCallback = (value: unknown) => typeof value === 'function'

/**
 * A small observable store: a component that reads a field while it draws is drawn again when the field
 * changes. The end of the session empties it.
 */
export const makeStore = <
  Start extends Fields,
  const Setters extends Named<Start> = Record<never, never>,
  const Appenders extends Named<Start> = Record<never, never>,
  const Reset extends string = never,
>(
  start: Start,
  { setters, appenders, reset }: Options<Setters, Appenders, Reset> = {},
) => {
  const fields = Object.entries(start)
  const callbacks = fields.filter(([, value]) => isCallback(value)).map(([field]) => field)
  const records = Object.fromEntries(fields.filter(([, value]) => !isCallback(value)))

  const operations: Fields = {}
  for (const [name, field] of Object.entries(setters ?? {}))
    operations[name] = (value: unknown) => void Object.assign(store, { [field]: value })
  for (const [name, field] of Object.entries(appenders ?? {}))
    operations[name] = (rows: unknown[]) => void Object.assign(store, { [field]: [...store[field], ...rows] })
  if (reset) operations[reset] = () => void Object.assign(store, records)

  const store: Fields = observable(
    { ...start, ...operations },
    Object.fromEntries(callbacks.map(field => [field, observableRef])) as AnnotationsMap<Fields, never>,
  )
  AppEventBus.addEventListener('sessionEnded', () => Object.assign(store, start))
  return store as Start &
    Operations<Start, Setters> &
    Operations<Start, Appenders> & { [Name in Reset]: () => void }
}
