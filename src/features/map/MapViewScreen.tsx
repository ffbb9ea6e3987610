import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { outOfReach } from '../../components/outOfReach'
import { Picture } from '../../components/pictures/Picture'
import { Screen } from '../../components/screen/Screen'
import { around, knownPlace, startPlace } from '../../device/mapPlaces'
import { resolvePosition } from '../../device/position'
import { Strings } from '../../localization/Strings'
import { openEdition } from '../../navigation/openEntity'
import { announce } from '../../platform/announce'
import type { Coordinates } from '../../platform/location/types'
import { MapMarker, MapView } from '../../platform/map'
import { MarkerPicture } from '../../platform/map/MarkerPicture'
import type { MapHandle, Region } from '../../platform/map/types'
import { readerFocus } from '../../platform/readerFocus'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch, useAppSelector } from '../../store/AppStore'
import { useAppEvent, useSteady } from '../../utils/hooks'
import { appPictures } from '../../utils/pictures/pictures'
import { getMiles } from '../../utils/texts'
import { type AutocompleteHandle, AutocompleteInput } from './AutocompleteInput'
import { holdsCard, isCardFree, middled, type Room, worthDrawing } from './freePart'
import { Legend } from './Legend'
import { setMapObject } from './MapActions'
import { MapDetailCard } from './MapDetailCard'
import { PinMarker } from './PinMarker'
import { cardOf, type Pin } from './pinKinds'
import { usePins } from './usePins'

/** How many degrees of latitude show at first. */
const span = 0.0062
/** Below so many all pins say their names, and featured ones tell more. From further away they would hide each other. */
const [nameSpan, cardSpan] = [0.0055, 0.03]

const lookOf = (pin: Pin, isChosen: boolean, region: Region, room: Room) => {
  const shown = region.latitudeDelta
  const hasCard = isChosen ? holdsCard(room) : shown < cardSpan && isCardFree(pin, region, room)
  if (pin.page.isFeatured && hasCard) return 'card'
  return isChosen || shown < nameSpan ? 'name' : 'pin'
}

/** Parishes, groups and businesses around the user, or around a place that he looks for. */
export function MapViewScreen() {
  const dispatch = useAppDispatch()
  const map = useRef<MapHandle>(null)
  const field = useRef<AutocompleteHandle>(null)
  const [centre, setCentre] = useState(startPlace)
  const [start] = useState(() => around(centre, span))
  const { pins, isLoading } = usePins(centre)
  // Pins that got lost are asked for again.
  useAppEvent('cameOnline', () => setCentre({ ...centre }))
  const [typed, setTyped] = useState('')
  const [searched, setSearched] = useState<Coordinates & { name: string }>()
  /** What shows now. */
  const [region, setRegion] = useState(start)
  const [isLegendOpen, setIsLegendOpen] = useState(false)
  const [chosen, setChosen] = useState<Pin>()
  /** The pin that has opened the card. */
  const opener = useRef<unknown>(undefined)
  const frame = useRef<View>(null)
  const [size, setSize] = useState({ width: 0, height: 0 })
  const [cardHeight, setCardHeight] = useState(0)
  const [isCardHigh, setIsCardHigh] = useState(false)
  const [legendHeight, setLegendHeight] = useState(0)
  const room = { ...size, covered: chosen ? cardHeight : isLegendOpen ? legendHeight : 0 }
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
    (pin: Pin, control?: unknown) => {
      field.current?.blur()
      dispatch(setMapObject(pin))
      setChosen(pin)
      opener.current = control
      setIsLegendOpen(false)
      announce([pin.name, cardOf(pin.kind, pin.page).address, getMiles(pin.page)].filter(Boolean).join(', '))
    },
    [dispatch],
  )
  const show = useSteady((pin: Pin) => map.current?.moveTo(middled(pin, region, room, !!pin.page.isFeatured)))
  useEffect(() => {
    if (chosen && cardHeight) show(chosen)
  }, [chosen, cardHeight, show])
  const closeCard = () => {
    if (!chosen) return
    setChosen(undefined)
    readerFocus.move(opener.current, { current: null }, frame)
  }
  const search = async (found: Promise<Coordinates | undefined>, name: string) => {
    setTyped(name)
    const place = await found
    if (!place) return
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

  /** For what lies under the open card. */
  const underCard = outOfReach(!!chosen && isCardHigh)

  return (
    <Screen title={Strings.mapView} aboveKeyboard>
      <View
        ref={frame}
        onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
        {...{ onKeyDown: ({ key }: { key?: string }) => key === 'Escape' && closeCard() }}
        style={styles.room}
      >
        {/* Before the many pins, in sight above them. */}
        <View {...underCard} style={styles.top}>
          <AutocompleteInput ref={field} text={typed} isWaiting={isLoading} onType={setTyped} onPick={search}>
            {!isLoading && <Picture source={AppSingleToken.profilePic} style={styles.me} />}
          </AutocompleteInput>
        </View>

        {isLegendOpen ? (
          <Legend onHeight={setLegendHeight} onClose={() => setIsLegendOpen(false)} />
        ) : (
          <View {...underCard} style={[styles.buttons, { bottom: 16 + room.covered }]}>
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

        <MapView
          ref={map}
          label={Strings.mapView}
          start={start}
          onPress={() => {
            field.current?.blur()
            setChosen(undefined)
          }}
          onMove={() => field.current?.blur()}
          onRest={setRegion}
        >
          {searched && (
            <MapMarker key="searched" at={searched} label={searched.name}>
              <MarkerPicture source={appPictures.personPin} style={styles.pin} />
            </MapMarker>
          )}
          {worthDrawing(pins, region, room, chosen).map(pin => (
            <PinMarker
              key={`${pin.kind} ${pin.id}`}
              pin={pin}
              isChosen={chosen?.id === pin.id}
              look={lookOf(pin, chosen?.id === pin.id, region, room)}
              isPassed={!!chosen && chosen.id !== pin.id}
              onPress={choose}
              onFocus={show}
            />
          ))}
        </MapView>
        {chosen && page && (
          <MapDetailCard
            key={chosen.id}
            kind={chosen.kind}
            page={page}
            room={room}
            onHeight={setCardHeight}
            onRise={setIsCardHigh}
            viewDetail={() => openEdition(chosen.kind, chosen.id)}
          />
        )}
      </View>
    </Screen>
  )
}

const shadow = '0 2px 10px rgba(15,0,27,0.18)'
const styles = StyleSheet.create({
  room: { flex: 1, overflow: 'hidden' },
  top: { position: 'absolute', zIndex: 2, top: 12, left: 12, right: 12, maxHeight: '94%' },
  me: { width: 34, height: 34, borderRadius: 17 },
  pin: { width: 36, height: 44 },
  buttons: { position: 'absolute', zIndex: 1, right: 12, gap: 10 },
  button: { width: 46, height: 46, borderRadius: 23, backgroundColor: AppColors.white, boxShadow: shadow },
})
