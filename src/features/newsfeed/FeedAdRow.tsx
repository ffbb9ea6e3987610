import { Image } from 'expo-image'
import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Stars } from '../../components/Stars'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { AdFrame, AdPart, AdPicture, useFeedAd } from '../../platform/feedAd'

/** An advertisement between the posts. */
export const FeedAdRow = memo(() => {
  const ad = useFeedAd()
  if (!ad) return null
  return (
    <View style={styles.band}>
      <AdFrame ad={ad} style={styles.ad}>
        <AdPicture style={styles.picture} />
        <View style={styles.row}>
          {ad.icon && (
            <AdPart part="icon">
              {/* Its name stands beside it. */}
              <Image source={ad.icon} accessibilityLabel="" style={styles.icon} />
            </AdPart>
          )}
          <View style={styles.texts}>
            {ad.isPaid && <Text style={styles.label}>{Strings.ad}</Text>}
            <AdPart part="headline">
              <Text numberOfLines={1} style={styles.headline}>
                {ad.headline}
              </Text>
            </AdPart>
            {!!ad.tagline && (
              <AdPart part="tagline">
                <Text numberOfLines={2} style={styles.tagline}>
                  {ad.tagline}
                </Text>
              </AdPart>
            )}
            {!!ad.advertiser && (
              <AdPart part="advertiser">
                <Text numberOfLines={1} style={styles.advertiser}>
                  {ad.advertiser}
                </Text>
              </AdPart>
            )}
            {(!!ad.stars || !!ad.store) && (
              <View style={styles.stars}>
                {!!ad.stars && (
                  <AdPart part="stars">
                    <Stars value={ad.stars} size={12} />
                  </AdPart>
                )}
                {!!ad.store && (
                  <AdPart part="store">
                    <Text style={styles.store}>{ad.store}</Text>
                  </AdPart>
                )}
              </View>
            )}
          </View>
          <AdPart part="callToAction">
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.call}>
              {ad.callToAction}
            </Text>
          </AdPart>
        </View>
      </AdFrame>
    </View>
  )
})

const styles = StyleSheet.create({
  band: { paddingBottom: 8, backgroundColor: AppColors.line },
  ad: { height: 250, backgroundColor: AppColors.white },
  picture: { width: '100%', height: '50%' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  icon: { width: 60, height: 60, borderRadius: 12 },
  texts: { flex: 1, gap: 2 },
  label: {
    ...text.tiny,
    alignSelf: 'flex-start',
    paddingHorizontal: 5,
    borderRadius: 4,
    color: AppColors.headerContent,
    backgroundColor: AppColors.appYellowButton,
  },
  headline: text.smallBold,
  tagline: text.tiny,
  advertiser: text.tiny,
  stars: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  store: text.tiny,
  call: {
    ...text.smallBold,
    minWidth: 80,
    maxWidth: 100,
    minHeight: 45,
    paddingHorizontal: 10,
    borderRadius: 5,
    overflow: 'hidden',
    lineHeight: 45,
    color: AppColors.white,
    textAlign: 'center',
    textTransform: 'uppercase',
    backgroundColor: AppColors.appTheme,
  },
})
