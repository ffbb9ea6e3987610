import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../components/AppColors'
import { Icon } from '../components/Icon'
import { IconButton } from '../components/IconButton'
import { MainButton } from '../components/MainButton'
import { PlatformTouchable } from '../components/PlatformTouchable'
import { BottomPanel } from '../components/sheets/BottomPanel'
import { text } from '../components/textStyles'
import { Link } from '../components/texts/Link'
import { Strings } from '../localization/Strings'
import type { Option } from './options'

/** Whether all that must be accepted is. */
export const checkAllChecked = (options: readonly Option<number>[], ticked: readonly number[]) =>
  options.every(({ value }) => ticked.includes(value))

interface Props {
  visible: boolean
  title: string
  options: readonly Option<number>[]
  /** The value of the option that stands for the terms: it shows links to them. */
  terms: number
  /** Values of the ticked options. */
  ticked: readonly number[]
  /** The terms were tapped, or else the privacy policy. */
  onLink: (isTerms: boolean) => void
  onChange: (ticked: number[]) => void
  onAccept: () => void
  onClose: () => void
}

/** A list of which everything must be ticked before it can be accepted. */
export const MultiChoiceModal = ({
  visible,
  title,
  options,
  terms,
  ticked,
  onLink,
  onChange,
  ...on
}: Props) => {
  const toggle = (value: number) =>
    onChange(ticked.includes(value) ? ticked.filter(held => held !== value) : [...ticked, value])
  const link = (isTerms: boolean, words: string) => (
    <Link onPress={() => onLink(isTerms)} style={styles.link}>
      {words}
    </Link>
  )
  return (
    <BottomPanel isVisible={visible} onClose={on.onClose} style={styles.panel}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <IconButton icon="close" label={Strings.close} onPress={on.onClose} />
      </View>
      {options.map(({ value, label, icon }) => {
        const isTicked = ticked.includes(value)
        return (
          <View key={value} style={styles.option}>
            {icon && <Icon name={icon} color={AppColors.appText} />}
            <Text style={styles.label}>
              {value === terms ? (
                <>
                  {Strings.iAccept} {link(true, Strings.termsCondition)} {Strings.and}{' '}
                  {link(false, Strings.PrivacyPolicy)}.
                </>
              ) : (
                label()
              )}
            </Text>
            <PlatformTouchable
              accessibilityRole="checkbox"
              accessibilityLabel={label()}
              aria-checked={isTicked}
              hitSlop={14}
              onPress={() => toggle(value)}
            >
              <Icon
                name={isTicked ? 'checkbox' : 'square-outline'}
                color={isTicked ? AppColors.appTheme : AppColors.appText}
              />
            </PlatformTouchable>
          </View>
        )
      })}
      <MainButton
        text={Strings.accept.toUpperCase()}
        disabled={!checkAllChecked(options, ticked)}
        onPress={on.onAccept}
        style={styles.accept}
      />
    </BottomPanel>
  )
}

const styles = StyleSheet.create({
  panel: { backgroundColor: AppColors.white },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingHorizontal: 20 },
  title: { ...text.title, flex: 1 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 52,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
  },
  label: { ...text.body, flex: 1 },
  link: { color: AppColors.link, textDecorationLine: 'underline' },
  accept: { margin: 20 },
})
