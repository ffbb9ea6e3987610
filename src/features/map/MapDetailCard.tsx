import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Animated, ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { outOfReach } from '../../components/outOfReach'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { RoundTextButton } from '../../components/TextButton'
import { PillBar } from '../../components/tabs/PillBar'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { request } from '../../network/request'
import type { WorshipTimesList } from '../../records/ParishRecord'
import { useAppDispatch } from '../../store/AppStore'
import type { ServerRecord } from '../../types'
import { useHardwareBack } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import { getEndorsements, getMiles } from '../../utils/texts'
import { cardOf, type PinDetails, type PinKindName } from './pinKinds'
import { useSheet } from './useSheet'

interface Props {
  kind: PinKindName
  page: ServerRecord
  /** How much room there is for the open card. */
  room: { width: number; height: number }
  /** Hears how high the low card is. */
  onHeight: (height: number) => void
  /** Hears whether the card lies over the whole map. */
  onRise: (isHigh: boolean) => void
  viewDetail: () => void
}

const services = {
  massTime: 'massTime',
  confessionTimes: 'confessionTime',
  adorationTimes: 'AdorationTime',
} as const
type Service = keyof typeof services

/** What the page tells beyond the map, once somebody wants to know. */
const useDetails = (kind: PinKindName, id: string, isWanted: boolean) => {
  const dispatch = useAppDispatch()
  const [details, setDetails] = useState<PinDetails>()
  const [isLoading, setIsLoading] = useState(false)
  useEffect(() => {
    if (!isWanted) return
    const { endpoint, details } = cardOf(kind, {})
    setIsLoading(true)
    const detail = request(endpoint, {
      body: { id },
      loader: 'none',
      latest: 'map card',
      ok: ({ response }) => setDetails(details(response)),
    })
    dispatch(detail).then(({ outcome }) => outcome !== 'late' && setIsLoading(false))
  }, [dispatch, kind, id, isWanted])
  return { details, isLoading }
}

/** The card of a page on the map. It waits at the lower edge, and is pulled up to tell more. */
export const MapDetailCard = ({ kind, page, room, onHeight, onRise, viewDetail }: Props) => {
  const { name, picture, standIn, address, cover, banner } = cardOf(kind, page)
  const [low, setLow] = useState(170)
  const scrolled = useRef(0)
  const coverHeight = Math.min(room.width * 0.6, room.height * 0.3)
  const top = coverHeight - lift
  const way = room.height - low - top
  const { rise, isHigh, settle, pan } = useSheet(way, () => scrolled.current <= 0)
  useHardwareBack(() => settle(false), isHigh)
  useEffect(() => onRise(isHigh), [isHigh, onRise])
  const { details, isLoading } = useDetails(kind, page._id, isHigh)
  const [service, setService] = useState<Service>('massTime')

  const facts: [IconName, string | undefined][] = [
    ['globe-outline', details?.website],
    ['mail-outline', details?.email],
    ['location-outline', address],
    ['call-outline', details?.phone],
  ]
  return (
    <Animated.View
      style={[
        styles.sheet,
        { transform: [{ translateY: rise.interpolate({ inputRange: [0, 1], outputRange: [way, 0] }) }] },
      ]}
    >
      <Animated.View style={[styles.cover, { height: coverHeight, opacity: rise }]}>
        <Picture source={cover || appPictures[banner]} kind={banner} style={styles.fill} />
      </Animated.View>
      <View {...pan} style={[styles.card, { marginTop: -lift }]}>
        <View
          onLayout={({ nativeEvent: { layout } }) => {
            setLow(layout.height)
            onHeight(layout.height)
          }}
          style={styles.summary}
        >
          <PlatformTouchable
            accessibilityLabel={Strings.information}
            aria-expanded={isHigh}
            onPress={() => settle(!isHigh)}
            style={styles.handleArea}
          >
            <View style={styles.handle} />
          </PlatformTouchable>
          <View style={styles.row}>
            <Picture source={picture} kind={standIn} style={styles.picture} />
            <View style={styles.fill}>
              <Text accessibilityRole="header" numberOfLines={2} style={text.bold}>
                {name}
              </Text>
              {!!address && (
                <Text numberOfLines={1} style={text.small}>
                  {address}
                </Text>
              )}
              <Text style={text.small}>
                {[getMiles(page), getEndorsements(page)].filter(Boolean).join(' · ')}
              </Text>
            </View>
          </View>
          <RoundTextButton btnText={Strings.viewDetails} onPress={viewDetail} />
        </View>
        <ScrollView
          scrollEnabled={isHigh}
          {...outOfReach(!isHigh)}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            scrolled.current = nativeEvent.contentOffset.y
          }}
          style={styles.fill}
          contentContainerStyle={styles.more}
        >
          <Text accessibilityRole="header" style={styles.title}>
            {Strings.information}
          </Text>
          {facts.map(
            ([icon, fact]) =>
              !!fact && (
                <View key={icon} style={styles.fact}>
                  <Icon name={icon} size={20} color={AppColors.appTheme} />
                  <Text style={styles.factText}>{fact}</Text>
                </View>
              ),
          )}
          {isLoading && !details && <ActivityIndicator color={AppColors.appTheme} style={styles.waiting} />}
          {kind === 'parish' && details && (
            <View style={styles.times}>
              <View style={styles.services}>
                <PillBar
                  pills={(Object.keys(services) as Service[]).map(name => ({
                    label: Strings[services[name]],
                    isCurrent: name === service,
                    onPress: () => setService(name),
                  }))}
                />
              </View>
              <DayTimesList items={details[service] ?? []} />
            </View>
          )}
        </ScrollView>
      </View>
    </Animated.View>
  )
}

const DayTimesList = ({ items }: { items: WorshipTimesList }) =>
  items.length ? (
    items.map(({ day, times }, i) => (
      <View key={`${day} ${i}`} style={[styles.day, i % 2 === 1 && styles.otherDay]}>
        <Text style={text.smallBold}>{day}</Text>
        <Text style={text.small}>{times}</Text>
      </View>
    ))
  ) : (
    <Text style={styles.none}>{Strings.nodata}</Text>
  )

/** How far the card lies over the picture of the page. */
const lift = 28
const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: '100%',
    maxWidth: 560,
    marginHorizontal: 'auto',
    pointerEvents: 'box-none',
    // Over the map's own controls.
    zIndex: 3,
  },
  cover: { pointerEvents: 'none' },
  fill: { flex: 1 },
  card: {
    flex: 1,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: AppColors.white,
    boxShadow: '0 -2px 14px rgba(15,0,27,0.16)',
  },
  // A mouse that pulls the card up would else select its words.
  summary: { paddingHorizontal: 16, paddingBottom: 16, gap: 12, userSelect: 'none' },
  handleArea: { alignSelf: 'center', paddingHorizontal: 40, paddingTop: 10, paddingBottom: 2 },
  handle: { width: 40, height: 5, borderRadius: 3, backgroundColor: AppColors.gray },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { width: 68, height: 68, borderRadius: 14, backgroundColor: AppColors.line },
  more: { paddingHorizontal: 16, paddingBottom: 24 },
  title: { ...text.bold, paddingTop: 14, paddingBottom: 4, borderTopWidth: 1, borderColor: AppColors.line },
  fact: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  factText: { ...text.body, flex: 1 },
  waiting: { marginTop: 16 },
  times: { marginTop: 12 },
  services: { marginHorizontal: -14 },
  day: { padding: 12, borderRadius: 10, backgroundColor: AppColors.lightBlue },
  otherDay: { backgroundColor: AppColors.ground },
  none: { ...text.small, padding: 12, textAlign: 'center' },
})
