import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { type CardButton, CardButtons } from '../../components/CardButtons'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { text } from '../../components/textStyles'
import { VerificationBadge } from '../../components/VerificationBadge'
import { Strings } from '../../localization/Strings'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { fullName } from '../../utils/people'
import { isPicPresent } from '../../utils/pictures/pictures'
import { usernameConvert } from '../../utils/texts'
import { CountBoxes } from './CountBoxes'

interface Props {
  person: ProfileRecord
  lines: (string | undefined)[]
  buttons: CardButton[]
  photos: string[]
  /** Shows pictures over the whole screen. */
  onPicture: (address: string) => void
}

/** The card at the top of a profile: who it is, and what one can do with them. */
export const ProfileCard = ({ person, lines, buttons, photos, onPicture }: Props) => {
  const { _id, profilePic, username, badge, totalEndorsed, totalFriend, blockStatus } = person
  const name = fullName(person, 'post')
  return (
    <View style={styles.card}>
      <PlatformTouchable
        accessibilityLabel={name}
        disabled={!isPicPresent(profilePic)}
        onPress={() => profilePic && onPicture(profilePic)}
        style={styles.frame}
      >
        <Picture source={profilePic} style={styles.picture} />
      </PlatformTouchable>
      {!!name && (
        <View style={styles.nameRow}>
          <Text accessibilityRole="header" style={styles.name}>
            {name}
          </Text>
          {!!badge && <VerificationBadge badge={badge} />}
        </View>
      )}
      {[usernameConvert(username), ...lines].map(
        line =>
          !!line && (
            <Text key={line} style={styles.line}>
              {line}
            </Text>
          ),
      )}
      {!blockStatus && <CountBoxes id={_id} endorsed={totalEndorsed} friends={totalFriend} />}
      <CardButtons buttons={buttons} />
      {photos.length > 0 && (
        <>
          <Text accessibilityRole="header" style={styles.title}>
            {Strings.photos}
          </Text>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.strip}
            contentContainerStyle={styles.photos}
          >
            {photos.map((address, place) => (
              <PlatformTouchable
                key={address}
                accessibilityLabel={`${Strings.photos} ${place + 1}`}
                onPress={() => onPicture(address)}
              >
                <Picture source={address} kind="media" style={styles.photo} />
              </PlatformTouchable>
            ))}
          </ScrollView>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: 16, backgroundColor: AppColors.white },
  frame: { borderRadius: 24, overflow: 'hidden', backgroundColor: AppColors.line },
  picture: { width: 116, height: 116 },
  nameRow: {
    flexDirection: 'row',
    maxWidth: '100%',
    alignItems: 'center',
    marginTop: 12,
    paddingHorizontal: 32,
  },
  name: { ...text.title, flexShrink: 1, textAlign: 'center' },
  line: { ...text.small, maxWidth: '100%', marginTop: 2, paddingHorizontal: 24, textAlign: 'center' },
  title: { ...text.bold, alignSelf: 'flex-start', marginTop: 20, marginBottom: 8, paddingHorizontal: 20 },
  strip: { alignSelf: 'stretch' },
  photos: { gap: 3, paddingHorizontal: 20 },
  photo: { width: 136, height: 136, borderRadius: 10 },
})
