import { type ComponentType, lazy } from 'react'
import type { ScreenProps } from './ScreenProps'

type Screen = ComponentType<ScreenProps<any>>

/** A screen that is loaded when its route first opens. Its module exports it under its own name. */
const from = <Name extends string>(name: Name, load: () => Promise<{ [Key in Name]: Screen }>) =>
  lazy(async () => ({ default: (await load())[name] }))

/**
 * Every screen that is built, by name. A route whose screen is missing here opens a placeholder with its
 * name and a way back.
 */
export const screens: Record<string, Screen> = {}
