import { useSyncExternalStore } from 'react'
import { Text } from 'react-native'
import { timeAgo } from '../../utils/times'
import { text } from '../textStyles'

const minute = 60_000
const hearers = new Set<() => void>()
let clock: ReturnType<typeof setInterval> | undefined

/** One clock for all of them. It stands still while nobody listens. */
const watch = (hear: () => void) => {
  hearers.add(hear)
  clock ??= setInterval(() => {
    for (const each of hearers) each()
  }, minute)
  return () => {
    hearers.delete(hear)
    if (hearers.size) return
    clearInterval(clock)
    clock = undefined
  }
}

/** "3 hours ago", which goes on while it shows. Draws anew only when it says something else. */
export const useTimeAgo = (time?: string, tell: (time?: string) => string = timeAgo) =>
  useSyncExternalStore(watch, () => tell(time))

interface Props {
  time?: string
  /** Stands in for `timeAgo`. */
  tell?: (time?: string) => string
}

export const TimeAgo = ({ time, tell }: Props) => <Text style={text.tiny}>{useTimeAgo(time, tell)}</Text>
