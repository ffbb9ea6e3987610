import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon } from '../../components/Icon'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { RemovableChip } from '../../components/RemovableChip'
import { Screen } from '../../components/screen/Screen'
import { mostInBars, text } from '../../components/textStyles'
import { SearchBox } from '../../forms/inputs/SearchBox'
import { Strings } from '../../localization/Strings'
import { idOf } from '../../records/recordChange'
import { showDialog } from '../../utils/notices'
import type { Picks } from './usePicks'

interface Props extends Pick<Picks, 'picks' | 'toggle'> {
  search: string
  onSearch: (text: string) => void
  /** Shows what has been picked. */
  hasStrip: boolean
  /** Hands the picks over; none where the parishes are only looked at. */
  onSave?: () => void
  children: ReactNode
}

/** Around parishes to choose from: the search above them, the picks, and the way to hand them over. */
export const PickerFrame = ({ search, onSearch, picks, toggle, hasStrip, onSave, children }: Props) => (
  <Screen
    header="logo"
    title={Strings.findYourParish}
    aboveKeyboard
    controls={
      onSave && (
        <PlatformTouchable
          hitSlop={16}
          onPress={picks.length ? onSave : () => showDialog({ text: Strings.PleaseSelectParish })}
          style={styles.save}
        >
          <Text maxFontSizeMultiplier={mostInBars} style={styles.saveText}>
            {Strings.save.toUpperCase()}
          </Text>
        </PlatformTouchable>
      )
    }
  >
    <SearchBox value={search} onChange={onSearch} placeholder={Strings.findYourParish} />
    {hasStrip && picks.length > 0 && (
      <View style={styles.strip}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.picks}
        >
          {picks.map(parish => (
            <View key={idOf(parish)} style={styles.pick}>
              <RemovableChip buttonText={parish.name ?? ''} onCrossClicked={() => toggle(parish)} />
            </View>
          ))}
        </ScrollView>
      </View>
    )}
    {children}
  </Screen>
)

/** Who keeps the directory. */
export const DirectoryFooter = () => (
  <View style={styles.footer}>
    <Icon name="time-outline" size={16} color={AppColors.appText} />
    <Text style={styles.footerText}>
      {Strings.powerdBy} <Text style={text.strong}>{Strings.MASSTIMES}</Text>
    </Text>
  </View>
)

const styles = StyleSheet.create({
  save: { padding: 8 },
  saveText: { ...text.barButton, color: AppColors.white },
  strip: { backgroundColor: AppColors.white },
  picks: { paddingRight: 16, paddingLeft: 6, paddingBottom: 12 },
  pick: { maxWidth: 250, paddingRight: 10 },
  footer: { flexDirection: 'row', justifyContent: 'center', gap: 6, padding: 20 },
  footerText: { ...text.small, flexShrink: 1 },
})
