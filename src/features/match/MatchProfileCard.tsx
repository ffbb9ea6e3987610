import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { IconButton } from '../../components/IconButton'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { ImageZoomViewer } from '../../components/pictures/ImageZoomViewer'
import { Picture } from '../../components/pictures/Picture'
import { text } from '../../components/textStyles'
import { relationText } from '../../lists/cards/details'
import { Strings } from '../../localization/Strings'
import { openEntity } from '../../navigation/openEntity'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { fullName } from '../../utils/people'
import { isPicPresent } from '../../utils/pictures/pictures'
import { usernameConvert } from '../../utils/texts'
import { birthdayText } from '../../utils/times'

/** Somebody whom the server proposes as a match. */
export type MatchCandidate = ProfileRecord

interface Props {
  person: MatchCandidate
  /** Throws the card off. */
  handleMatchProfileAction: (isLike: boolean) => void
}

const facts = (person: MatchCandidate): [IconName, string | undefined][] => [
  ['home-outline', person.parish?.find(one => one.default)?.name],
  ['at', usernameConvert(person.username).slice(1)],
  ['gift-outline', birthdayText(person.dob)],
  ['heart-outline', relationText(person)],
]

/** A card of the deck: who it is, and the two things to say to that. */
export const MatchProfileCard = ({ person, handleMatchProfileAction: decide }: Props) => {
  const [viewed, setViewed] = useState('')
  const name = fullName(person)
  const photos = (Array.isArray(person.photos) ? person.photos : []).filter(isPicPresent)
  return (
    <View style={styles.card}>
      <Picture source={person.profilePic} style={styles.face} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" numberOfLines={2} style={text.large}>
          {name}
        </Text>
        <View style={styles.facts}>
          {facts(person).map(
            ([icon, fact]) =>
              !!fact && (
                <View key={icon} style={styles.fact}>
                  <Icon name={icon} size={16} color={AppColors.appTheme} />
                  <Text numberOfLines={1} style={styles.words}>
                    {fact}
                  </Text>
                </View>
              ),
          )}
        </View>
        {photos.length ? (
          <>
            <Text style={text.smallBold}>{Strings.InstaPosts}:</Text>
            <View style={styles.photos}>
              {photos.slice(0, 3).map((photo, place) => (
                <PlatformTouchable
                  key={photo}
                  accessibilityLabel={`${Strings.photos} ${place + 1}`}
                  onPress={() => setViewed(photo)}
                  style={styles.photo}
                >
                  <Picture source={photo} kind="media" style={StyleSheet.absoluteFill} />
                </PlatformTouchable>
              ))}
            </View>
          </>
        ) : (
          <Text style={text.small}>
            {name} {Strings.noInstaPost}.
          </Text>
        )}
        <PlatformTouchable hitSlop={8} onPress={() => openEntity('user', person._id)} style={styles.link}>
          <Text style={styles.linkText}>{Strings.seeFullProfile}</Text>
        </PlatformTouchable>
        <View style={styles.buttons}>
          <IconButton
            icon="close"
            label={`${Strings.skip} ${name}`}
            size={30}
            color={AppColors.white}
            onPress={() => decide(false)}
            style={[styles.round, styles.pass]}
          />
          <IconButton
            icon="heart"
            label={`${Strings.like} ${name}`}
            size={30}
            color={AppColors.appRed}
            onPress={() => decide(true)}
            style={[styles.round, styles.like]}
          />
        </View>
      </View>
      <ImageZoomViewer
        visible={!!viewed}
        images={viewed ? [{ url: viewed }] : []}
        closeModal={() => setViewed('')}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 24, overflow: 'hidden', backgroundColor: AppColors.white },
  face: { flex: 1, minHeight: 80, backgroundColor: AppColors.line },
  texts: { gap: 10, padding: 18 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, columnGap: 16 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  words: { ...text.small, flexShrink: 1 },
  photos: { flexDirection: 'row', gap: 8 },
  photo: {
    width: 72,
    height: 72,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: AppColors.line,
  },
  link: { alignSelf: 'flex-start' },
  linkText: { ...text.smallBold, color: AppColors.appTheme },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 32 },
  round: { width: 60, height: 60, borderRadius: 30 },
  pass: { backgroundColor: AppColors.appDarkText },
  like: { borderWidth: 2, borderColor: AppColors.appRed, backgroundColor: AppColors.white },
})
