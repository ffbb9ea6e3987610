import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { MainButton } from '../../components/MainButton'
import { PopUp } from '../../components/sheets/PopUp'
import { OutlineTextButton } from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { Link } from '../../components/texts/Link'
import { FormRows } from '../../forms/FormRows'
import { OnOff } from '../../forms/inputs/OnOff'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { ApiEndpoints } from '../../network/ApiEndpoints'
import type { GroupRecord } from '../../records/GroupRecord'
import { SettingLine } from '../../settings/SettingLine'
import { useAppDispatch } from '../../store/AppStore'
import { wepayCountries } from '../../utils/giving'
import { showDialog } from '../../utils/notices'
import { useSending } from '../../utils/useSending'
import { WePayTerms } from '../pages/forms/WePayTerms'
import { saveWePayTerms } from '../pages/GroupSettingActions'

interface Values {
  campaignDesc: string
  acceptWepay: boolean
}
interface Props {
  visible: boolean
  values: Values
  change: (changes: Partial<Values>) => void
  /** The terms were accepted before, and can only be read. */
  isAccepted: boolean
  accountCountry?: string
  onAccept: () => void
  onCancel: () => void
}

/** What a group collects for, and whether it accepts the terms of the service that handles its gifts. */
export const GiveConfigurationModal = ({
  visible,
  values,
  change,
  isAccepted,
  accountCountry,
  onAccept,
  onCancel,
}: Props) => (
  <PopUp visible={visible} style={styles.window}>
    <Text accessibilityRole="header" style={styles.title}>
      {Strings.giveConfiguration}
    </Text>
    <FormRows
      rows={[
        {
          name: 'campaignDesc',
          placeholder: Strings.writeSometing,
          accessibilityLabel: Strings.campaignDescription,
          multiline: true,
        },
      ]}
      values={values}
      onChange={(_, campaignDesc) => change({ campaignDesc })}
    />
    {isAccepted ? (
      <Link
        onPress={() =>
          NavigationService.navigateToStackAction('WebPage', {
            url: ApiEndpoints.wepayTermsOfService,
            title: Strings.termsCondition,
          })
        }
        style={styles.link}
      >
        {Strings.termsCondition}
      </Link>
    ) : (
      <WePayTerms
        isAccepted={values.acceptWepay}
        onChange={acceptWepay => change({ acceptWepay })}
        accountCountry={accountCountry}
      />
    )}
    <View style={styles.buttons}>
      <View style={styles.button}>
        <OutlineTextButton btnText={Strings.cancel.toUpperCase()} onPress={onCancel} />
      </View>
      <MainButton text={Strings.accept.toUpperCase()} onPress={onAccept} style={styles.button} />
    </View>
  </PopUp>
)

/** Lets a group take gifts, once it has told what they are for. */
export const GroupGiving = ({ group }: { group: GroupRecord }) => {
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const [isOn, setIsOn] = useState(!!group.isAcceptDonation)
  useEffect(() => setIsOn(!!group.isAcceptDonation), [group.isAcceptDonation])
  const [isOpen, setIsOpen] = useState(false)
  const [values, setValues] = useState<Values>({
    campaignDesc: group.campaignDesc ?? '',
    acceptWepay: !!group.acceptWepay,
  })

  const save = async (isAcceptDonation: boolean, more: Partial<Values> = {}) => {
    const body = { id: group._id, isAcceptDonation, ...values, ...more, model: 'Group' }
    const answer = await send(() => dispatch(saveWePayTerms(body)))
    if (answer && answer.outcome !== 'ok') setIsOn(!!group.isAcceptDonation)
  }
  const complete = () =>
    showDialog({
      text: Strings.receivingTheDonations,
      buttons: [
        { text: Strings.cancel.toUpperCase(), isCancel: true },
        {
          text: Strings.ok,
          onPress: () =>
            NavigationService.navigate('EditGroup', {
              groupData: group,
              isEditGroup: true,
              giveIsOn: true,
              acceptedWepay: values.acceptWepay,
              campaignDescription: values.campaignDesc,
            }),
        },
      ],
    })
  const accept = () => {
    if (!values.campaignDesc.trim()) return showDialog({ text: Strings._CampaignDescription })
    if (wepayCountries.includes(group.country ?? '') && !values.acceptWepay)
      return showDialog({ text: Strings.acceptWePayTermsWarning })
    setIsOpen(false)
    const { city, country, website = group.groupWebsite, groupPhoneNumber } = group
    if (city && country && website && groupPhoneNumber) return save(true)
    // It goes on once the form is saved, which may not happen.
    setIsOn(!!group.isAcceptDonation)
    complete()
  }
  const cancel = () => {
    const acceptWepay = !!group.acceptWepay
    setIsOpen(false)
    setIsOn(false)
    setValues({ ...values, acceptWepay })
    save(false, { acceptWepay })
  }
  const toggle = (next: boolean) => {
    setIsOn(next)
    if (next) setIsOpen(true)
    else save(false)
  }
  return (
    <SettingLine icon="card-outline" title={Strings.givingConfiguration}>
      <OnOff label={Strings.givingConfiguration} value={isOn} disabled={isSending} onValueChange={toggle} />
      <GiveConfigurationModal
        visible={isOpen}
        values={values}
        change={changes => setValues(held => ({ ...held, ...changes }))}
        isAccepted={!!group.acceptWepay}
        accountCountry={group.acc_country}
        onAccept={accept}
        onCancel={cancel}
      />
    </SettingLine>
  )
}

const styles = StyleSheet.create({
  window: { gap: 8 },
  title: { ...text.title, marginBottom: 8, textAlign: 'center' },
  link: { ...text.body, color: AppColors.link, textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  button: { flex: 1 },
})
