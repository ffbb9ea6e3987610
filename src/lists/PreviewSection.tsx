import { Fragment, type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { tellMoved } from '../components/meantPress'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { RoundOutlineTextButton, RoundTextButton } from '../components/TextButton'
import { text } from '../components/textStyles'
import { Strings } from '../localization/Strings'
import { idOf } from '../records/recordChange'
import { Lost } from './paging/Lost'
import { RowBoundary } from './paging/RowBoundary'
import type { Paging } from './paging/usePagedList'
import { useSectionTurn } from './Sections'
import { SkeletonList } from './skeleton/SkeletonList'

type Passed = 'loading' | 'failed' | 'refusal' | 'retry' | 'loadMore' | 'loadingMore' | 'hasMore'

interface Props<Row> extends Partial<Pick<Paging, Passed>> {
  title: string
  /** All that there are; the first ones show. */
  rows: readonly Row[]
  count?: number
  /** How many stand above it, where some of them may go. */
  above?: number
  renderRow: (row: Row) => ReactElement
  /** Cards side by side, to be pushed along. */
  isStrip?: boolean
  /** Said in place of rows. */
  empty?: ReactNode
  /** Opens the whole list. Without it, further rows follow in place. */
  onSeeAll?: () => void
}

interface HeadProps {
  title: string
  /** What there is to do with more rows than show. */
  link?: string
  onPress?: () => void
}

/** How a browser tells it from the title of the screen. */
const belowTitle = { 'aria-level': 2 }

/** The title of a list among others. */
export const SectionHead = ({ title, link, onPress }: HeadProps) => (
  <View style={styles.head}>
    <Text accessibilityRole="header" {...belowTitle} style={styles.title}>
      {title}
    </Text>
    {link && (
      <PlatformTouchable accessibilityLabel={`${link}: ${title}`} hitSlop={13} onPress={onPress}>
        <Text style={styles.link}>{link}</Text>
      </PlatformTouchable>
    )}
  </View>
)

/** The head of a list among others: a title, the first rows, and the way to all of them. */
export const PreviewSection = <Row extends object>({
  title,
  rows,
  count = 3,
  above,
  renderRow,
  isStrip,
  loading = false,
  failed,
  refusal,
  retry,
  empty = Strings.nodata,
  loadMore,
  loadingMore,
  hasMore,
  onSeeAll,
}: Props<Row>) => {
  const [isOpen, setIsOpen] = useState(false)
  const isComing = useSectionTurn(loading)
  const frame = useRef<View>(null)
  const held = rows.slice(0, isOpen ? undefined : count)
  // With it moves all that stands below.
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever it has other rows, or moves up
  useEffect(() => {
    frame.current?.measureInWindow((_x, top) => tellMoved((_place, y) => y > top))
  }, [isComing, held.map(idOf).join(), above])
  const fold = () => {
    setIsOpen(!isOpen)
    // A short page does not tell whether there are more.
    if (!isOpen) loadMore?.()
  }
  const link = isOpen ? Strings.seeLess : loadMore && !onSeeAll ? Strings.seeMore : Strings.seeAll
  const shown = held.map(row => (
    <Fragment key={idOf(row)}>
      <RowBoundary row={row} draw={() => renderRow(row)} />
    </Fragment>
  ))
  return (
    <View ref={frame}>
      <SectionHead
        title={title}
        link={!isComing && rows.length > count ? link : undefined}
        onPress={onSeeAll ?? fold}
      />
      {isComing ? (
        <SkeletonList
          loaderType={isStrip ? 'pageCard' : 'user'}
          number={count}
          horizontal={isStrip}
          scrollEnabled={false}
        />
      ) : failed && !rows.length ? (
        <Lost retry={retry} refusal={refusal} />
      ) : !rows.length ? (
        <Text style={styles.empty}>{empty}</Text>
      ) : isStrip ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.strip}
        >
          {shown}
        </ScrollView>
      ) : (
        shown
      )}
      {isOpen && failed && rows.length > 0 && <Lost retry={retry} refusal={refusal} />}
      {isOpen && loadMore && rows.length > count && (
        <View style={styles.foot}>
          <RoundOutlineTextButton
            btnText={Strings.seeLess}
            label={`${Strings.seeLess}: ${title}`}
            onPress={fold}
          />
          {loadingMore ? (
            <ActivityIndicator color={AppColors.appTheme} />
          ) : (
            hasMore && (
              <RoundTextButton
                btnText={Strings.seeMore}
                label={`${Strings.seeMore}: ${title}`}
                onPress={loadMore}
              />
            )
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // The link stands below a title that would be broken beside it.
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 12,
    paddingTop: 20,
    paddingHorizontal: 16,
    paddingBottom: 10,
  },
  title: { ...text.title, flexGrow: 1, flexShrink: 1 },
  link: { ...text.smallBold, color: AppColors.appTheme },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    marginTop: 12,
  },
  strip: { gap: 12, paddingHorizontal: 16 },
  empty: { ...text.small, paddingHorizontal: 16, paddingBottom: 8 },
})
