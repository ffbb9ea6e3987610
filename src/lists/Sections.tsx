import {
  Children,
  createContext,
  isValidElement,
  type ReactNode,
  useContext,
  useEffect,
  useState,
} from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { belowTyping } from '../components/screen/belowTyping'
import { useSettled } from '../utils/hooks'
import { PullToRefresh } from './paging/PullToRefresh'

/** So many milliseconds rows wait for what stands above them. It may have got lost. */
const patience = 4000

/** Whether rows do not show yet. What comes above them later would push them down, under the finger. */
export const useTurn = (isLoading: boolean, isAboveLoading: boolean) => {
  // Each loading begins the wait anew.
  const hasWaited = !useSettled(isLoading, isLoading ? 0 : patience)
  return isLoading || (isAboveLoading && !hasWaited)
}

/** Where a section stands, and the places of those that still load. */
const SectionContext = createContext({
  place: 0,
  loading: [] as readonly number[],
  setLoading: (_change: (places: readonly number[]) => readonly number[]) => {},
})

/** The same for a section, which those below it hear of. */
export const useSectionTurn = (isLoading: boolean) => {
  const { place, loading, setLoading } = useContext(SectionContext)
  useEffect(() => {
    if (!isLoading) return
    setLoading(places => [...places, place])
    return () => setLoading(places => places.filter(other => other !== place))
  }, [isLoading, place, setLoading])
  const isAboveLoading = loading.some(other => other < place)
  return useTurn(isLoading, isAboveLoading)
}

interface Props {
  refreshing?: boolean
  onRefresh?: () => void
  children: ReactNode
}

/** Lists one below the other, each with its first rows. They come from top to bottom. */
export const Sections = ({ refreshing = false, onRefresh, children }: Props) => {
  const [loading, setLoading] = useState<readonly number[]>([])
  return (
    <ScrollView
      {...belowTyping}
      refreshControl={onRefresh && <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />}
      contentContainerStyle={styles.sections}
    >
      {Children.toArray(children).map((child, place) => (
        <SectionContext
          key={isValidElement(child) ? child.key : place}
          value={{ place, loading, setLoading }}
        >
          {child}
        </SectionContext>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ sections: { paddingBottom: 32 } })
