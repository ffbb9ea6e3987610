import { useCallback, useEffect, useRef, useState } from 'react'
import { ActivityIndicator, Image, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { Picture } from '../../components/pictures/Picture'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { around, knownPlace, startPlace } from '../../device/mapPlaces'
import { resolvePosition } from '../../device/position'
import { Strings } from '../../localization/Strings'
import { openEdition } from '../../navigation/openEntity'
import type { Coordinates } from '../../platform/location/types'
import { MapMarker, MapView } from '../../platform/map'
import type { MapHandle } from '../../platform/map/types'
import { pageKinds } from '../../records/pageKinds'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { appPictures } from '../../utils/pictures/pictures'
import { type AutocompleteHandle, AutocompleteInput } from './AutocompleteInput'
import { setMapObject } from './MapActions'
import { MapDetailCard } from './MapDetailCard'
import { PinMarker } from './PinMarker'
import { type Pin, pinKinds, pinNames } from './pinKinds'
import { usePins } from './usePins'

/** How many degrees of latitude show at first. */
const span = 0.0062
/** Below so many all pins say their names, and featured ones tell more. From further away they would hide each other. */
const [nameSpan, cardSpan] = [0.0055, 0.03]

const lookOf = (pin: Pin, isChosen: boolean, shown: number) =>
  pin.page.isFeatured && (isChosen || shown < cardSpan)
    ? 'card'
    : isChosen || shown < nameSpan
      ? 'name'
      : 'pin'

/** Parishes, groups and businesses around the user, or around a place that he looks for. */
export function MapViewScreen() {
  const dispatch = useAppDispatch()
  const map = useRef<MapHandle>(null)
  const field = useRef<AutocompleteHandle>(null)
  const [centre, setCentre] = useState(startPlace)
  const [start] = useState(() => around(centre, span))
  const { pins, isLoading } = usePins(centre)
  const [typed, setTyped] = useState('')
  const [searched, setSearched] = useState<Coordinates & { name: string }>()
  /** How many degrees of latitude show now. */
  const [shown, setShown] = useState(span)
  const [isLegendOpen, setIsLegendOpen] = useState(false)
  const [chosen, setChosen] = useState<Pin>()
  const [room, setRoom] = useState({ width: 0, height: 0 })
  const [cardHeight, setCardHeight] = useState(0)
  // The store hears when the user follows the page or leaves it.
  const page = useAppSelector(state => state.mapReducer.mapViewSelectedOb)

  const goTo = useCallback((place: Coordinates) => {
    setCentre(place)
    map.current?.moveTo(around(place, span))
  }, [])
  useEffect(() => {
    const wasKnown = !!knownPlace()
    let isOpen = true
    resolvePosition().then(({ kind }) => {
      const place = knownPlace()
      if (isOpen && !wasKnown && kind === 'fix' && place) goTo(place)
    })
    return () => {
      isOpen = false
    }
  }, [goTo])

  const choose = useCallback(
    (pin: Pin) => {
      field.current?.blur()
      dispatch(setMapObject(pin))
      setChosen(pin)
      setIsLegendOpen(false)
    },
    [dispatch],
  )
  const search = (place: Coordinates, name: string) => {
    setTyped(name)
    setSearched({ ...place, name })
    setChosen(undefined)
    goTo(place)
  }
  const goHome = () => {
    field.current?.blur()
    setTyped('')
    setChosen(undefined)
    goTo(startPlace())
  }

  return (
    <Screen title={Strings.mapView}>
      <View
        onLayout={({ nativeEvent: { layout } }) => setRoom({ width: layout.width, height: layout.height })}
        style={styles.room}
      >
        <MapView
          ref={map}
          label={Strings.mapView}
          start={start}
          onPress={() => {
            field.current?.blur()
            setChosen(undefined)
          }}
          onMove={() => field.current?.blur()}
          onRest={({ latitudeDelta }) => setShown(latitudeDelta)}
        >
          {searched && (
            <MapMarker key="searched" at={searched} label={searched.name}>
              <Image source={appPictures.personPin} style={styles.pin} />
            </MapMarker>
          )}
          {pins.map(pin => (
            <PinMarker
              key={`${pin.kind} ${pin.id}`}
              pin={pin}
              isChosen={chosen?.id === pin.id}
              look={lookOf(pin, chosen?.id === pin.id, shown)}
              onPress={choose}
            />
          ))}
        </MapView>

        <View style={styles.top}>
          <AutocompleteInput ref={field} text={typed} onType={setTyped} onPick={search}>
            {isLoading ? (
              <ActivityIndicator color={AppColors.appTheme} style={styles.me} />
            ) : (
              <Picture source={AppSingleToken.profilePic} style={styles.me} />
            )}
          </AutocompleteInput>
        </View>

        {isLegendOpen ? (
          <Legend onClose={() => setIsLegendOpen(false)} />
        ) : (
          <View style={[styles.buttons, { bottom: 16 + (chosen ? cardHeight : 0) }]}>
            <IconButton
              icon="information-circle-outline"
              label={Strings.categories.replace(/\s*:$/, '')}
              onPress={() => {
                setChosen(undefined)
                setIsLegendOpen(true)
              }}
              style={styles.button}
            />
            <IconButton
              icon="locate"
              label={Strings.backToMyLocation}
              color={AppColors.appHeaderTop}
              onPress={goHome}
              style={styles.button}
            />
          </View>
        )}
        {chosen && page && (
          <MapDetailCard
            key={chosen.id}
            kind={chosen.kind}
            page={page}
            room={room}
            onHeight={setCardHeight}
            viewDetail={() => openEdition(chosen.kind, chosen.id)}
          />
        )}
      </View>
    </Screen>
  )
}

/** What the pins stand for. */
const Legend = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.legend}>
    <View style={styles.legendHead}>
      <Text accessibilityRole="header" style={styles.legendTitle}>
        {Strings.categories}
      </Text>
      <IconButton icon="close" label={Strings.close} size={22} onPress={onClose} style={styles.close} />
    </View>
    <View style={styles.kinds}>
      {pinNames.map(kind => (
        <View key={kind} style={styles.kind}>
          <Image source={appPictures[pinKinds[kind].pin]} style={styles.pin} />
          <Text style={text.small}>{String(Strings[pageKinds[kind].texts.several])}</Text>
        </View>
      ))}
    </View>
  </View>
)

const shadow = '0 2px 10px rgba(15,0,27,0.18)'
const styles = StyleSheet.create({
  room: { flex: 1, overflow: 'hidden' },
  top: { position: 'absolute', top: 12, left: 12, right: 12, maxWidth: 520 },
  me: { width: 34, height: 34, borderRadius: 17 },
  pin: { width: 36, height: 44 },
  buttons: { position: 'absolute', right: 12, gap: 10 },
  button: { width: 46, height: 46, borderRadius: 23, backgroundColor: AppColors.white, boxShadow: shadow },
  legend: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 12,
    maxWidth: 520,
    padding: 16,
    borderRadius: 20,
    backgroundColor: AppColors.white,
    boxShadow: shadow,
  },
  legendHead: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  legendTitle: { ...text.bold, flex: 1 },
  close: { width: 40, height: 40, margin: -8 },
  kinds: { flexDirection: 'row', justifyContent: 'space-around', flexWrap: 'wrap', gap: 12 },
  kind: { alignItems: 'center', gap: 4 },
})
