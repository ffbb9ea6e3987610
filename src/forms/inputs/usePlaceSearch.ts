import { useEffect, useRef, useState } from 'react'
import { Strings } from '../../localization/Strings'
import { toastLost } from '../../network/request'
import { announce } from '../../platform/announce'
import { log } from '../../utils/log'
import { type Place, placeOf, type Suggestion, suggestPlaces } from './places'

/** What is left to search for when nothing was found: a house number may be one that nobody knows. */
const withoutFirstWord = (text: string) =>
  text
    .split(/[\s,]+/)
    .filter(Boolean)
    .slice(1)
    .join(' ')

/** Finds places by what is typed, from so many characters on. Only the newest question counts. */
export const usePlaceSearch = (text: string, least = 2) => {
  const [found, setFound] = useState<Suggestion[] | 'failed'>()
  const [isBusy, setIsBusy] = useState(false)
  /** What the places were found for. */
  const answered = useRef<string>(undefined)
  /** Counts what the user does, so that a late reply to an earlier step is dropped. */
  const step = useRef(0)
  const stop = () => {
    step.current++
    setFound(undefined)
    setIsBusy(false)
  }
  // Whoever empties the field looks for nothing more.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the text tells
  useEffect(() => {
    if (!text) stop()
  }, [text])

  const search = async (typed: string) => {
    if (typed.trim().length < least) return stop()
    const mine = ++step.current
    setIsBusy(true)
    let answer: typeof found = []
    for (let words = typed; words.trim().length >= least; words = withoutFirstWord(words)) {
      await new Promise(rest => setTimeout(rest, 300))
      if (mine !== step.current) return
      answer = await suggestPlaces(words).catch(error => {
        log('Places could not be suggested', error)
        return 'failed' as const
      })
      if (mine !== step.current) return
      if (answer.length) break
    }
    answered.current = typed
    setFound(answer)
    setIsBusy(false)
    if (answer !== 'failed')
      announce(answer.length ? Strings.searchFound.replace('{count}', String(answer.length)) : Strings.nodata)
  }

  /** Where a suggestion lies; nothing when the user has gone on meanwhile, or when it did not come. */
  const pick = async (suggestion: Suggestion): Promise<Place | undefined> => {
    const mine = ++step.current
    setFound(undefined)
    setIsBusy(true)
    const place = await placeOf(suggestion).catch(error => log('A place could not be read', error))
    if (mine !== step.current) return
    setIsBusy(false)
    if (place) return place
    // It can be tapped again.
    setFound(found)
    toastLost()
  }
  return { found, isBusy, isUpToDate: answered.current === text, search, pick, stop }
}
