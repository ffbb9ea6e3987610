import type { ComponentType } from 'react'
import type { Loader } from './onDemand'

/** Screens by name. */
export type ScreenTable = Record<string, Loader>

/** The loader of a screen that its module exports under its own name. */
export const from =
  <Name extends string>(name: Name, load: () => Promise<{ [Key in Name]: ComponentType<any> }>): Loader =>
  async () =>
    (await load())[name]

/** Screens that one module makes. */
export const several = <Name extends string>(
  names: readonly Name[],
  load: () => Promise<{ [Key in Name]: ComponentType<any> }>,
): ScreenTable => Object.fromEntries(names.map(name => [name, from(name, load)]))

interface Tables {
  /** Those that come with the app. */
  start: ScreenTable
  /** Those that follow. When they could not come, they are asked for again. */
  others: () => Promise<ScreenTable>
}

/** What the routes show. The app hands it over before it draws. */
export const tables: Tables = { start: {}, others: async () => ({}) }
