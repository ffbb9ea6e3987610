import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef, useState } from 'react'
import { Animated, Easing, Platform, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { TextButton } from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { Lost } from '../../lists/paging/Lost'
import { useOwnList } from '../../lists/paging/useOwnList'
import type { PageRequest } from '../../lists/paging/usePagedList'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { request, toastMessage } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import type { ServerReply } from '../../types'
import { isMotionReduced } from '../../utils/motion'
import { toast } from '../../utils/notices'
import { _makeFullName } from '../../utils/people'
import { useSending } from '../../utils/useSending'
import { updateGender } from '../settings/AccountActions'
import { type MatchCandidate, MatchProfileCard } from './MatchProfileCard'
import { SwipeCard } from './SwipeCard'

/** The code by which the server tells two people that they like each other. */
const matched = 270

const swipe = (id: string, isLike: boolean) =>
  request(isLike ? 'rightSwipe' : 'leftSwipe', {
    via: 'basic',
    loader: 'none',
    body: { id },
    refused: reply => {
      if (reply.code !== matched) toastMessage(reply)
      else if (isLike) toast(Strings.matchFound)
    },
  })

const ask = (body: PageRequest) => ({
  via: 'basic' as const,
  body,
  rowsOf: ({ response }: ServerReply): MatchCandidate[] => response.data,
})

const genders = [
  [1, 'male', 'male'],
  [2, 'female', 'female'],
] as const

/** Nobody can be proposed before this is known. */
const ChooseGender = ({ onChosen }: { onChosen: (gender: number) => void }) => {
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const choose = (gender: number) =>
    send(async () => {
      const { outcome } = await dispatch(updateGender(gender))
      if (outcome === 'ok') onChosen(gender)
    })
  return (
    <View style={styles.middle}>
      <Text accessibilityRole="header" style={styles.headline}>
        {Strings.ChooseYourGender}
      </Text>
      <View style={styles.genders}>
        {genders.map(([gender, icon, word]) => (
          <PlatformTouchable
            key={gender}
            disabled={isSending}
            onPress={() => choose(gender)}
            style={styles.gender}
          >
            <Icon name={icon} size={52} color={AppColors.white} />
            <Text style={styles.words}>{Strings[word]}</Text>
          </PlatformTouchable>
        ))}
      </View>
    </View>
  )
}

/** The user's own picture, with rings that go out from it while somebody is looked for. */
const Looking = ({ isOn }: { isOn: boolean }) => {
  const pulse = useRef(new Animated.Value(0)).current
  useEffect(() => {
    if (!isOn || isMotionReduced()) return
    const running = Animated.loop(
      Animated.timing(pulse, {
        toValue: 1,
        duration: 1800,
        easing: Easing.out(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      }),
    )
    running.start()
    return () => {
      running.stop()
      pulse.setValue(0)
    }
  }, [isOn, pulse])
  const scale = pulse.interpolate({ inputRange: [0, 1], outputRange: [1, 2.6] })
  const opacity = pulse.interpolate({ inputRange: [0, 1], outputRange: [0.6, 0] })
  return (
    <View style={styles.looking}>
      <Animated.View style={[styles.ring, { opacity, transform: [{ scale }] }]} />
      <Picture source={AppSingleToken.profilePic} style={styles.own} />
    </View>
  )
}

/** The people whom the server proposes, as a deck of cards: to the right is a like, to the left a pass. */
const Deck = () => {
  const dispatch = useAppDispatch()
  const { rows, loading, loadMore, failed, refusal, retry } = useOwnList('findMatch', ask)
  const [swiped, setSwiped] = useState<string[]>([])
  /** Cards that came back are dealt anew, below the others: a finger may be on the one on top. */
  const [returned, setReturned] = useState<string[]>([])
  const returnsOf = ({ _id }: MatchCandidate) => returned.filter(id => id === _id).length
  const left = rows
    .filter(({ _id }) => !swiped.includes(_id))
    .sort((one, other) => returnsOf(one) - returnsOf(other))
  useEffect(() => {
    if (left.length <= 5) loadMore()
  })

  const decide = async (id: string, isLike: boolean) => {
    setSwiped(held => [...held, id])
    const { outcome, reply } = await dispatch(swipe(id, isLike))
    // Nobody has heard of it, so the card comes back.
    if (outcome === 'ok' || reply.code === matched) return
    setSwiped(held => held.filter(one => one !== id))
    setReturned(held => [...held, id])
  }
  if (left.length)
    return (
      <View style={styles.deck}>
        {left
          .slice(0, 2)
          .reverse()
          .map(person => (
            <SwipeCard
              key={`${person._id} ${returnsOf(person)}`}
              isTop={person === left[0]}
              onSwipe={isLike => decide(person._id, isLike)}
            >
              {throwOff => <MatchProfileCard person={person} handleMatchProfileAction={throwOff} />}
            </SwipeCard>
          ))}
      </View>
    )
  return (
    <View style={styles.middle}>
      <Text accessibilityRole="header" style={styles.headline}>
        {Strings.hello} {_makeFullName(AppSingleToken)}!
      </Text>
      {failed ? (
        <View style={styles.lost}>
          <Lost retry={retry} refusal={refusal} />
        </View>
      ) : (
        <Looking isOn={loading} />
      )}
      {!failed && !loading && (
        <Text style={styles.words}>{rows.length ? Strings.noFindMatch : Strings.noFindMatchAvailable}</Text>
      )}
      <TextButton btnText={Strings.settings} onPress={() => NavigationService.navigate('Settings')} />
    </View>
  )
}

/** Where singles find each other. */
export const FindMatchScreen = () => {
  const [gender, setGender] = useState(() => Number(AppSingleToken.gender))
  return (
    <LinearGradient colors={[AppColors.appHeaderTop, AppColors.appHeaderBottom]} style={styles.screen}>
      {gender ? <Deck /> : <ChooseGender onChosen={setGender} />}
    </LinearGradient>
  )
}

const round = { width: 100, height: 100, borderRadius: 50 }

const styles = StyleSheet.create({
  screen: { flex: 1 },
  deck: { flex: 1, margin: 16 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  headline: { ...text.large, color: AppColors.white, textAlign: 'center' },
  words: { ...text.body, color: AppColors.white, textAlign: 'center' },
  genders: { flexDirection: 'row', gap: 20 },
  gender: {
    alignItems: 'center',
    gap: 12,
    minWidth: 120,
    padding: 24,
    borderRadius: 20,
    overflow: 'hidden',
    backgroundColor: AppColors.transparentBox,
  },
  lost: { borderRadius: 20, backgroundColor: AppColors.white },
  looking: { alignItems: 'center', justifyContent: 'center', height: 220 },
  ring: { ...round, position: 'absolute', backgroundColor: AppColors.transparentWhite },
  own: { ...round, borderWidth: 2, borderColor: AppColors.white },
})
