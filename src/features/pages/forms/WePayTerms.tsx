import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { PlatformTouchable } from '../../../components/PlatformTouchable'
import { text } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { ApiEndpoints } from '../../../network/ApiEndpoints'
import { MultiChoiceModal } from '../../../settings/MultiChoiceModal'
import { showDialog } from '../../../utils/notices'
import { defaultWePayTypes, wePayOptionsFor } from '../settings/GroupSettingOptions'

/** Asks whether to go on without the terms. */
export const askWithoutTerms = (goOn: () => void) =>
  showDialog({
    text: Strings.acceptWePayTermsWarning,
    buttons: [
      { text: Strings.cancelBtn, isCancel: true },
      { text: Strings.proceedBtn, onPress: goOn },
    ],
  })

interface Props {
  isAccepted: boolean
  onChange: (isAccepted: boolean) => void
  /** Where the page has its account. */
  accountCountry?: string
}

/** The terms of the service that handles the gifts, and what it wants to be allowed. */
export const WePayTerms = ({ isAccepted, onChange, accountCountry }: Props) => {
  const options = wePayOptionsFor(accountCountry)
  const [isOpen, setIsOpen] = useState(false)
  const [ticked, setTicked] = useState<number[]>(() => options.map(({ value }) => value))
  const toggle = () => (isAccepted ? askWithoutTerms(() => onChange(false)) : onChange(true))
  const read = (isTerms: boolean) => {
    setIsOpen(false)
    NavigationService.navigateToStackAction('WebPage', {
      url: isTerms ? ApiEndpoints.wepayTermsOfService : ApiEndpoints.wepayPrivacyPolicy,
      title: isTerms ? Strings.termsCondition : Strings.PrivacyPolicy,
    })
  }
  return (
    <View style={styles.row}>
      <PlatformTouchable
        accessibilityRole="checkbox"
        accessibilityLabel={Strings.termsCondition}
        aria-checked={isAccepted}
        hitSlop={15}
        onPress={toggle}
      >
        <Icon name={isAccepted ? 'checkbox' : 'square-outline'} color={AppColors.appTheme} />
      </PlatformTouchable>
      <Text style={styles.text}>
        {Strings.iAccept}{' '}
        <Link onPress={() => setIsOpen(true)} style={styles.link}>
          {Strings.termsCondition}
        </Link>
      </Text>
      <MultiChoiceModal
        visible={isOpen}
        title={Strings.giveConfiguration}
        options={options}
        terms={defaultWePayTypes.terms}
        ticked={ticked}
        onChange={setTicked}
        onLink={read}
        onAccept={() => {
          setIsOpen(false)
          onChange(true)
        }}
        onClose={() => setIsOpen(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  text: { ...text.body, flex: 1 },
  link: { color: AppColors.link, textDecorationLine: 'underline' },
})
