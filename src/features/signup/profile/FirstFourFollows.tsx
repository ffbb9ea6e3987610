import { LinearGradient } from 'expo-linear-gradient'
import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { Picture } from '../../../components/pictures/Picture'
import { AppStatusBar } from '../../../components/screen/AppStatusBar'
import { LoadingOverlay } from '../../../components/screen/LoadingOverlay'
import { text, textScale } from '../../../components/textStyles'
import { PagedList } from '../../../lists/paging/PagedList'
import { Strings } from '../../../localization/Strings'
import { useAppDispatch, useAppSelector } from '../../../store/AppStore'
import type { TopFollowCategory } from '../../../store/slices/AuthReducer'
import { useApiLoading } from '../../../utils/hooks'
import type { AppPicture } from '../../../utils/pictures/pictures'
import { endFirstFollows, getTopPages, sendSignUpStep, storeTopPages } from '../AuthActions'

/** What stands in for a missing picture, by the id of the card. */
const standIns: Record<string, AppPicture> = {
  1: 'person',
  2: 'person',
  3: 'group',
  4: 'parish',
  5: 'event',
}

type Page = TopFollowCategory['categoryData'][number]

/** Offers a new member the best liked pages to follow. */
export function FirstFourFollows() {
  const dispatch = useAppDispatch()
  const cards = useAppSelector(state => state.AuthReducer.topEndroseList)
  const { top } = useSafeAreaInsets()
  const loading = useApiLoading('topEndorsedList')
  const [failed, setFailed] = useState(false)
  const chosen = cards.map(({ categoryData }) =>
    categoryData.filter(page => page.isSelected).map(({ id }) => id),
  )
  const isChosen = chosen.some(ids => ids.length)

  const load = useCallback(async () => {
    const { outcome } = await dispatch(getTopPages({ skip: 0, limit: 4 }))
    setFailed(outcome !== 'ok')
  }, [dispatch])
  useEffect(() => {
    load()
  }, [load])

  const toggle = (page: Page) =>
    dispatch(
      storeTopPages(
        cards.map(card => ({
          ...card,
          categoryData: card.categoryData.map(one =>
            one === page ? { ...one, isSelected: !one.isSelected } : one,
          ),
        })),
      ),
    )
  const follow = () => {
    const [groups, parishes, business] = chosen
    dispatch(sendSignUpStep('saveTopFollows', { groups, parishes, business }, 'saveTopFollows'))
  }

  return (
    <View style={styles.screen}>
      <AppStatusBar statusBarColor={AppColors.appHeaderTop} barStyle="light-content" translucent />
      <LinearGradient
        colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]}
        style={[styles.band, { paddingTop: top + 20 }]}
      >
        <Text accessibilityRole="header" style={styles.title}>
          {Strings.StartConnectingChooseFollow}
        </Text>
        <PlatformTouchable
          hitSlop={12}
          onPress={isChosen ? follow : () => dispatch(endFirstFollows)}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{isChosen ? Strings.continue : Strings.skip.toUpperCase()}</Text>
        </PlatformTouchable>
      </LinearGradient>
      <PagedList
        rows={cards.filter(({ categoryData }) => categoryData.length)}
        keyOf={({ id }) => id}
        loading={loading}
        failed={failed}
        retry={load}
        contentContainerStyle={styles.cards}
        renderRow={({ id, title, categoryData }) => (
          <View style={styles.card}>
            <Text style={styles.cardTitle}>{`${Strings.topFour}${title}`}</Text>
            <View style={styles.pages}>
              {categoryData.map((page: Page) => (
                <PageToFollow
                  key={page.id}
                  page={page}
                  standIn={standIns[id] ?? 'business'}
                  onPress={() => toggle(page)}
                />
              ))}
            </View>
          </View>
        )}
      />
      <LoadingOverlay urls={['topEndorsedList', 'saveTopFollows']} />
    </View>
  )
}

interface PageProps {
  page: Page
  standIn: AppPicture
  onPress: () => void
}

const PageToFollow = ({ page: { name, img, isSelected }, standIn, onPress }: PageProps) => (
  <PlatformTouchable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isSelected }}
    aria-checked={isSelected}
    onPress={onPress}
    style={styles.page}
  >
    <View style={[styles.ring, isSelected && styles.chosen]}>
      <Picture source={img} kind={standIn} style={styles.picture} />
      {isSelected && (
        <View style={styles.tick}>
          <Icon name="checkmark" size={30} color={AppColors.appYellowButton} />
        </View>
      )}
    </View>
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
  </PlatformTouchable>
)

const round = { width: 64, height: 64, borderRadius: 32 }

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.ground },
  band: { paddingHorizontal: 24, paddingBottom: 14 },
  title: { ...text.large, color: AppColors.white },
  button: { alignSelf: 'flex-end', marginTop: 6, paddingVertical: 6 },
  buttonText: { ...text.bold, color: AppColors.appYellowButton },
  cards: { paddingVertical: 16, paddingHorizontal: 16 },
  card: { marginBottom: 14, paddingVertical: 16, borderRadius: 20, backgroundColor: AppColors.white },
  cardTitle: { ...text.bold, paddingHorizontal: 16, marginBottom: 12 },
  pages: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12, paddingHorizontal: 8 },
  // All four side by side, unless their names are large.
  page: { width: textScale > 1.4 ? '50%' : '25%', alignItems: 'center' },
  ring: { padding: 3, borderRadius: 38, borderWidth: 3, borderColor: AppColors.trasparent },
  chosen: { borderColor: AppColors.appYellowButton },
  picture: { ...round, backgroundColor: AppColors.line },
  tick: {
    position: 'absolute',
    top: 3,
    left: 3,
    ...round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.veil,
  },
  name: {
    ...text.tiny,
    marginTop: 4,
    paddingHorizontal: 4,
    color: AppColors.headerContent,
    textAlign: 'center',
  },
})
