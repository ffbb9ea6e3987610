import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { LinkButtons } from '../../components/LinkButtons'
import { Picture } from '../../components/pictures/Picture'
import { Loader } from '../../components/screen/Loader'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { VerifiedName } from '../../components/VerificationBadge'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { fetchPage, openPageOf } from '../../network/openPage'
import { type AnyPage, pageKinds, pageName } from '../../records/pageKinds'
import { AppStore, useAppDispatch } from '../../store/AppStore'
import { toastError } from '../../utils/notices'
import { getEndorsements, getMiles } from '../../utils/texts'
import { PageDetails } from '../pages/PageDetails'

/** What a page tells about itself, and the links that it offers. */
export function ParishInformationView({ route }: ScreenProps<'ParishInformationView'>) {
  const { type, img, id } = route.params
  const dispatch = useAppDispatch()
  const [page, setPage] = useState<AnyPage | null>(() => openPageOf(AppStore().store.getState(), type))
  const [isLoading, setIsLoading] = useState(!!id && page?._id !== id)
  useEffect(() => {
    if (!isLoading || !id) return
    dispatch(fetchPage(type, id)).then(found => {
      setIsLoading(false)
      if (found) setPage(found)
      else toastError(Strings.couldNotLoad)
    })
  }, [dispatch, type, id, isLoading])

  const shown = page?._id && !isLoading ? page : undefined
  return (
    <Screen header="over">
      <ScrollView contentContainerStyle={styles.page}>
        <Picture source={img} kind={pageKinds[type].standIn} style={styles.banner} />
        {isLoading && <Loader style={styles.loader} />}
        {shown && (
          <View style={styles.card}>
            <Picture
              source={shown[pageKinds[type].fields.picture]}
              kind={pageKinds[type].standIn}
              style={styles.picture}
            />
            <Text accessibilityRole="header" numberOfLines={2} style={styles.name}>
              <VerifiedName name={pageName(type, shown)} badge={shown.badge} />
            </Text>
            <View style={styles.figures}>
              {shown.distance !== undefined && <Figure icon="airplane-outline" text={getMiles(shown)} />}
              <Figure
                icon="ribbon-outline"
                text={getEndorsements({ endorsedCount: shown.endorsedCount ?? shown.totalEndorsed })}
              />
            </View>
            <Text accessibilityRole="header" style={styles.title}>
              {Strings.information}
            </Text>
            <PageDetails kind={type} page={shown} />
          </View>
        )}
        <LinkButtons buttons={shown?.buttons} />
      </ScrollView>
    </Screen>
  )
}

const Figure = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.figure}>
    <Icon name={icon} size={20} color={AppColors.appText} />
    <Text style={styles.figureText}>{text}</Text>
  </View>
)

const styles = StyleSheet.create({
  page: { paddingBottom: 32 },
  banner: { width: '100%', aspectRatio: 5 / 3, backgroundColor: AppColors.line },
  loader: { height: 200 },
  card: {
    marginTop: -40,
    marginHorizontal: 16,
    paddingHorizontal: 18,
    paddingBottom: 20,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  picture: {
    width: 84,
    height: 84,
    marginTop: -36,
    alignSelf: 'center',
    borderRadius: 42,
    borderWidth: 3,
    borderColor: AppColors.white,
    backgroundColor: AppColors.line,
  },
  name: { ...text.title, marginTop: 10, textAlign: 'center' },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    gap: 12,
    marginTop: 16,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: AppColors.line,
  },
  figure: { alignItems: 'center', gap: 4 },
  figureText: text.small,
  title: { ...text.bold, marginTop: 18, marginBottom: 4 },
})
