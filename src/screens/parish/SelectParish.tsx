import { useCallback, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { FormRows } from '../../components/forms/FormRows'
import { Icon } from '../../components/Icon'
import { PagedList } from '../../components/lists/PagedList'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { RemovableChip } from '../../components/RemovableChip'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { VerificationBadge } from '../../components/VerificationBadge'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { ServerRecord, ServerReply } from '../../types'
import { useSettled } from '../../utils/hooks'
import { useOwnPages } from '../../utils/lists/useOwnPages'
import type { PageRequest } from '../../utils/lists/usePagedList'
import { appPictures } from '../../utils/pictures/pictures'

interface Parameters {
  /** 1 laity, 2 religious, who see their picks in a strip. */
  userType?: number
  gpsLocation?: { latitude: number | string; longitude: number | string }
  /** Takes the records that were picked. */
  update?: (parishes: ServerRecord[]) => void
}

const idOf = (parish: ServerRecord) => parish._id ?? parish.id
const placeOf = ({
  church_address_city_name: city,
  church_address_country_territory_name: country,
}: ServerRecord) => [city, country].filter(Boolean).join(', ')

/** Lets a member search the app's parishes and pick some for the form that opened it. */
export function SelectParish({ navigation, route }: ScreenProps<Parameters>) {
  const { userType, gpsLocation, update } = route.params
  const { latitude: lat, longitude: long } = gpsLocation ?? {}
  const [text, setText] = useState('')
  const [picks, setPicks] = useState<ServerRecord[]>([])
  const search = useSettled(text.trim())

  const ask = useCallback(
    (page: PageRequest) => ({
      via: 'get' as const,
      query: { ...(lat && long ? { lat, long } : {}), ...page, search },
      rowsOf: ({ response }: ServerReply) => response,
    }),
    [lat, long, search],
  )
  const list = useOwnPages('pewfoldParish', ask)

  const toggle = useCallback((parish: ServerRecord) => {
    const id = idOf(parish)
    setPicks(held => {
      const others = held.filter(pick => idOf(pick) !== id)
      return others.length < held.length ? others : [...held, parish]
    })
  }, [])
  const save = () => {
    update?.(picks)
    navigation.goBack()
  }

  return (
    <Screen
      header="logo"
      style={styles.screen}
      controls={
        <PlatformTouchable hitSlop={16} onPress={save} style={styles.save}>
          <Text style={styles.saveText}>{Strings.save.toUpperCase()}</Text>
        </PlatformTouchable>
      }
    >
      <View style={styles.search}>
        <FormRows
          rows={[
            { name: 'search', icon: 'search', placeholder: Strings.findYourParish, returnKeyType: 'search' },
          ]}
          values={{ search: text }}
          onChange={(_, typed) => setText(typed)}
        />
      </View>
      {userType === 2 && picks.length > 0 && (
        <View>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.strip}
          >
            {picks.map(parish => (
              <RemovableChip
                key={idOf(parish)}
                buttonText={parish.name}
                onCrossClicked={() => toggle(parish)}
              />
            ))}
          </ScrollView>
        </View>
      )}
      <PagedList
        {...list}
        extraData={picks}
        emptyPicture={appPictures.noParishes}
        emptyTitle={Strings.nodata}
        contentContainerStyle={styles.list}
        renderRow={parish => (
          <Parish
            parish={parish}
            isPicked={picks.some(pick => idOf(pick) === idOf(parish))}
            onPress={() => toggle(parish)}
          />
        )}
      />
    </Screen>
  )
}

interface ParishProps {
  parish: ServerRecord
  isPicked: boolean
  onPress: () => void
}

const Parish = ({ parish, isPicked, onPress }: ParishProps) => (
  <PlatformTouchable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isPicked }}
    aria-checked={isPicked}
    onPress={onPress}
    style={[styles.row, isPicked && styles.picked]}
  >
    <Picture source={parish.profilePhoto} kind="parish" style={styles.picture} />
    <View style={styles.texts}>
      <View style={styles.nameRow}>
        <Text numberOfLines={1} style={styles.name}>
          {parish.name}
        </Text>
        <VerificationBadge badge={parish.badge} />
      </View>
      <Text numberOfLines={1} style={[styles.place, isPicked && styles.pickedPlace]}>
        {placeOf(parish)}
      </Text>
    </View>
    {isPicked && <Icon name="checkmark-circle" color={AppColors.appTheme} />}
  </PlatformTouchable>
)

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  save: { padding: 8 },
  saveText: { ...text.bold, color: AppColors.white },
  search: { paddingHorizontal: 16, paddingTop: 16 },
  strip: { paddingRight: 16, paddingLeft: 6, paddingBottom: 12 },
  list: { paddingHorizontal: 16, paddingBottom: 24 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginBottom: 8,
    padding: 10,
    borderRadius: 16,
    overflow: 'hidden',
  },
  picked: { backgroundColor: AppColors.appYellowButton },
  picture: { width: 52, height: 52, borderRadius: 14 },
  texts: { flex: 1, gap: 3 },
  nameRow: { flexDirection: 'row', alignItems: 'center' },
  name: { ...text.bold, flexShrink: 1 },
  pickedPlace: { color: AppColors.appTheme },
  place: text.small,
})
