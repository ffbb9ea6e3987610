import { useEffect, useRef, useState } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { MainButton } from '../../components/MainButton'
import { Picture } from '../../components/pictures/Picture'
import { Screen } from '../../components/screen/Screen'
import { RoundOutlineTextButton } from '../../components/TextButton'
import { text as look } from '../../components/textStyles'
import { around, startPlace } from '../../device/mapPlaces'
import { addressAt } from '../../forms/inputs/places'
import { Strings } from '../../localization/Strings'
import { toastLost } from '../../network/request'
import type { Coordinates } from '../../platform/location/types'
import { MapView } from '../../platform/map'
import type { MapHandle } from '../../platform/map/types'
import { AppSingleToken } from '../../session/AppSingleToken'
import { log } from '../../utils/log'
import { toast } from '../../utils/notices'
import { appPictures } from '../../utils/pictures/pictures'
import { useSending } from '../../utils/useSending'
import { type AutocompleteHandle, AutocompleteInput } from './AutocompleteInput'
import { isAmended, placeCalled } from './typedAddress'

interface Props {
  title: string
  button: string
  /** Where the pin stands at first, and the address that is known for it. */
  start?: Coordinates
  address?: string
  /** Finds the place to begin with where none is given. It takes a while. */
  locate: () => Promise<Coordinates | undefined>
  onTake: (address: string, latitude: number, longitude: number) => void
}

const span = 0.015
/** What is nearer, in degrees, is the same place. */
const near = 0.00005
/** So far from its pin an address may still be found. */
const around500m = 0.005
const isSame = (a: Coordinates, b?: Coordinates, within = near) =>
  !!b && Math.abs(a.latitude - b.latitude) < within && Math.abs(a.longitude - b.longitude) < within

/** A map under a pin: the place is chosen by moving it, or by name. */
export const LocationPicker = ({ title, button, start, address = '', locate, onTake }: Props) => {
  const map = useRef<MapHandle>(null)
  const field = useRef<AutocompleteHandle>(null)
  const [first] = useState(() => start ?? startPlace())
  const centre = useRef(first)
  const [text, setText] = useState(address)
  const [isLooking, setIsLooking] = useState(false)
  /** The last address that was known for the pin, and its place. It is empty where the place has none. */
  const known = useRef(start && address ? { ...first, address } : undefined)
  /** The text is the user's own, and stays until the map is moved. */
  const isTyped = useRef(!start && !!address)
  /** Only the newest look-up counts, and none once the map moves on. */
  const newest = useRef(0)
  /** The user has begun: the device's place comes too late. */
  const isTouched = useRef(false)
  /** Nobody can tell where to begin. */
  const [isLost, setIsLost] = useState(false)
  const { isSending, send } = useSending()
  /** The address that is on its way shall be taken. */
  const [isAwaited, setIsAwaited] = useState(false)

  const move = () => {
    isTouched.current = true
    isTyped.current = false
    newest.current++
    setIsLooking(true)
    field.current?.blur()
  }
  const lookUp = async (place: Coordinates) => {
    centre.current = place
    if (isTyped.current) return
    const mine = ++newest.current
    if (isSame(place, known.current)) setText(known.current?.address ?? '')
    else {
      setIsLooking(true)
      const found = await addressAt(place).then(
        (address = '') => ({ ...place, address }),
        error => log('The address could not be looked up', error),
      )
      if (mine !== newest.current) return
      // An older address would belong to another place.
      known.current = found ?? undefined
      setText(found?.address ?? '')
    }
    setIsLooking(false)
  }
  const goTo = (place: Coordinates) => {
    move()
    map.current?.moveTo(around(place, span))
    // A map that is there already may not move, nor tell that it has come to rest.
    if (isSame(place, centre.current)) lookUp(place)
  }
  /** Whoever presses the button meanwhile means the place that is on its way. */
  const goToFound = async (found: Promise<Coordinates | undefined>) => {
    const mine = ++newest.current
    setIsLooking(true)
    const place = await found
    if (place) return goTo(place)
    if (mine !== newest.current) return
    setIsAwaited(false)
    setIsLooking(false)
  }
  const find = async () => {
    isTouched.current = false
    const place = await locate()
    if (newest.current < 0 || isTouched.current) return
    // An address that nobody can find stays as it is, and is not taken for where the user happens to be.
    if (!place && isTyped.current) return
    setIsLost(!place)
    if (place) goTo(place)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the picker opens
  useEffect(() => {
    lookUp(first)
    if (!start) find()
    return () => {
      newest.current = -1
    }
  }, [])

  const handOver = () => {
    // A shorter one names no place that anybody would find.
    if (text.trim().length <= 8) toast(Strings.SelectLocationFromList)
    else onTake(text, centre.current.latitude, centre.current.longitude)
  }
  /** Takes what was typed if the pin stands there. If it is known to be elsewhere, the pin goes there first. */
  const takeTyped = async () => {
    const mine = newest.current
    const own = isSame(centre.current, known.current) ? known.current?.address : undefined
    // Where there is no address, only the user can say what the place is called.
    if (own === '') return handOver()
    try {
      const place = await placeCalled(text)
      if (mine !== newest.current) return
      const isOwn = !!own && isAmended(text, own)
      if (place ? isSame(place, centre.current, isOwn ? around500m : near) : isOwn) handOver()
      else if (place) goTo(place)
      else toast(Strings.SelectLocationFromList)
    } catch (error) {
      log('The place of an address could not be found', error)
      toastLost()
    }
  }
  const take = () => {
    if (isLooking) setIsAwaited(true)
    else if (!text.trim()) toast(Strings.pleaseEnterLocation)
    else if (isTyped.current) send(takeTyped)
    else handOver()
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once the address is there
  useEffect(() => {
    if (!isAwaited || isLooking) return
    setIsAwaited(false)
    take()
  }, [isAwaited, isLooking])

  return (
    <Screen title={title} aboveKeyboard loading={isSending || isAwaited}>
      <View style={styles.room}>
        <MapView
          ref={map}
          label={title}
          start={around(first, span)}
          onPress={() => field.current?.blur()}
          onMove={move}
          onRest={({ latitude, longitude }) => lookUp({ latitude, longitude })}
        />
        <UserPinMarker />
        <View style={styles.top}>
          <AutocompleteInput
            ref={field}
            text={text}
            isLoading={isLooking}
            least={3}
            onType={typed => {
              // Whoever types needs no address any more.
              isTouched.current = true
              isTyped.current = true
              newest.current++
              setIsLooking(false)
              setText(typed)
            }}
            onPick={goToFound}
          />
          {isLost && (
            <View style={styles.lost}>
              <Text style={styles.lostText}>{Strings.enableLocation}</Text>
              <RoundOutlineTextButton btnText={Strings.refrsh} onPress={find} />
            </View>
          )}
        </View>
        <MainButton text={button} onPress={take} style={styles.button} />
      </View>
    </Screen>
  )
}

/** Stands with its tip on the middle of the map, whatever moves below. */
const UserPinMarker = () => (
  <View style={styles.pin}>
    <Image source={appPictures.personPin} style={styles.fill} />
    <Picture source={AppSingleToken.profilePic} style={styles.me} />
  </View>
)

const styles = StyleSheet.create({
  room: { flex: 1, overflow: 'hidden' },
  top: { position: 'absolute', top: 12, left: 12, right: 12, maxHeight: '94%', gap: 10 },
  lost: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: AppColors.white,
  },
  lostText: { ...look.small, flex: 1 },
  button: { position: 'absolute', left: 20, right: 20, bottom: 20 },
  pin: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: 72,
    height: 88,
    marginLeft: -36,
    // The picture has a shadow below the tip.
    marginTop: -84,
    pointerEvents: 'none',
  },
  fill: { width: '100%', height: '100%' },
  me: {
    position: 'absolute',
    top: 8,
    left: 11,
    width: 50,
    height: 50,
    borderRadius: 25,
    backgroundColor: AppColors.line,
  },
})
