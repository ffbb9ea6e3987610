import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { text } from '../../components/textStyles'
import { MapMarker } from '../../platform/map'
import { MarkerPicture } from '../../platform/map/MarkerPicture'
import { appPictures, resolvePic } from '../../utils/pictures/pictures'
import { getEndorsements, getMiles } from '../../utils/texts'
import { cardWidth, hasCardPicture, nameWidth } from './freePart'
import { cardOf, type Pin, pinKinds } from './pinKinds'

interface Props {
  pin: Pin
  isChosen: boolean
  /** How much it tells beside its kind. */
  look: 'pin' | 'name' | 'card'
  /** The card of another one is open, and follows in the order of the keyboard. */
  isPassed: boolean
  onPress: (pin: Pin, control?: unknown) => void
  onFocus: (pin: Pin) => void
}

/** A page on its place. */
export const PinMarker = memo(({ pin, isChosen, look, isPassed, onPress, onFocus }: Props) => {
  const { kind, name, latitude, longitude, page } = pin
  const { picture, standIn } = cardOf(kind, page)
  return (
    <MapMarker
      look={`${isChosen} ${look}`}
      at={{ latitude, longitude }}
      label={name}
      isRaised={isChosen || page.isFeatured}
      isPassed={isPassed}
      onPress={control => onPress(pin, control)}
      onFocus={() => onFocus(pin)}
    >
      <View style={styles.marker}>
        {look === 'card' && (
          <View style={[styles.featured, isChosen && styles.chosen]}>
            {hasCardPicture && (
              <MarkerPicture
                source={resolvePic(picture, appPictures[standIn])}
                standIn={appPictures[standIn]}
                style={styles.picture}
              />
            )}
            <View style={styles.texts}>
              <Text numberOfLines={2} style={styles.title}>
                {name}
              </Text>
              <Text numberOfLines={1} style={text.tiny}>
                {getMiles(page)}
              </Text>
              {pinKinds[kind].isEndorsed && (
                <Text numberOfLines={1} style={text.tiny}>
                  {getEndorsements(page)}
                </Text>
              )}
            </View>
          </View>
        )}
        {look === 'name' && (
          <Text numberOfLines={2} style={[styles.name, { color: pinKinds[kind].colour }]}>
            {name}
          </Text>
        )}
        <MarkerPicture
          source={appPictures[pinKinds[kind].pin]}
          style={isChosen ? styles.largePin : styles.pin}
        />
      </View>
    </MapMarker>
  )
})

const pin = { width: 36, height: 44, marginBottom: -2 }
const styles = StyleSheet.create({
  marker: { alignItems: 'center' },
  pin,
  largePin: { ...pin, width: 45, height: 55 },
  name: {
    ...text.smallBold,
    maxWidth: nameWidth,
    marginBottom: 2,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 11,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
    textAlign: 'center',
  },
  featured: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: cardWidth,
    marginBottom: 4,
    padding: 8,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: AppColors.white,
    backgroundColor: AppColors.white,
    boxShadow: '0 2px 8px rgba(15,0,27,0.2)',
  },
  chosen: { borderColor: AppColors.appHeaderTop },
  picture: { width: 48, height: 48, borderRadius: 10, backgroundColor: AppColors.line },
  texts: { flex: 1, alignItems: 'flex-start' },
  title: { ...text.smallBold, textAlign: 'left' },
})
