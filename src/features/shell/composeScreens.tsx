import type { ComponentType } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import * as buttons from './composeButtons'

/** A post button of an edition on a screen of its own. */
const screenOf = (Button: ComponentType) => () => (
  <Screen title={Strings.newPost}>
    <View style={styles.middle}>
      <Text style={styles.words}>{Strings.SaySomethingPost}</Text>
      <Button />
    </View>
  </Screen>
)

export const AddGroupPostIcon = screenOf(buttons.AddGroupPostIcon)
export const AddGroupPostIconActive = screenOf(buttons.AddGroupPostIconActive)

const styles = StyleSheet.create({
  words: { ...text.title, textAlign: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
})
