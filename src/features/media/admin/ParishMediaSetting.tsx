import { ScrollView, StyleSheet, Text } from 'react-native'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { SettingRows } from '../../../settings/SettingRows'

/** What can be added to the videos of a parish. */
export const ParishMediaSetting = ({ navigation, route: { params } }: ScreenProps<'ParishMediaSetting'>) => {
  const later = { refusal: Strings.comingSoon, opens: () => {} }
  return (
    <Screen title={Strings.mediaCatHeader}>
      <ScrollView>
        <Text style={styles.heading}>{Strings.ParishSettings}</Text>
        <SettingRows
          rows={[
            { title: Strings.mediaCatHeader, opens: () => navigation.push('AddParishCategory', params) },
            { title: Strings.AddSubCCategory, ...later },
            { title: Strings.AddSubSubMediaCategory, ...later },
            { title: Strings.ADD_MEDIA, opens: () => navigation.push('ParishCategoryList', params) },
          ]}
        />
      </ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ heading: { ...text.smallBold, marginHorizontal: 20, marginVertical: 16 } })
