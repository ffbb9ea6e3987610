import { useState } from 'react'
import { StyleSheet, Text, TextInput } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { IconButton } from '../../../components/IconButton'
import { MainButton } from '../../../components/MainButton'
import { noOutline } from '../../../components/noOutline'
import { PopUp } from '../../../components/sheets/PopUp'
import { text } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { OnOff } from '../../../forms/inputs/OnOff'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { ApiEndpoints } from '../../../network/ApiEndpoints'
import { type Handler, request, toastLost } from '../../../network/request'
import type { AnyPage } from '../../../records/pageKinds'
import { SettingLine } from '../../../settings/SettingLine'
import { useAppDispatch } from '../../../store/AppStore'
import { AppEventBus } from '../../../utils/AppEventBus'
import { showDialog, showWorking, toast } from '../../../utils/notices'
import { useSending } from '../../../utils/useSending'

interface Props {
  id: string
  entityName: 'group' | 'parish' | 'business'
  /** The page: whether it takes gifts stands in its record, which is loaded again after a change. */
  entityDetail: AnyPage
}

const reload = () => {
  AppEventBus.emit('reloadParishData')
  AppEventBus.emit('reloadBusinessDetails')
  AppEventBus.emit('reloadgroupDetail')
}
/** The two endpoints name their message differently. */
const told: Handler = ({ msg, message }) => toast(msg ?? message)

/** Connects a page with the giving portal, or ends its gifts. */
export const EnablvOrevivSwitch = ({ id, entityName, entityDetail }: Props) => {
  const dispatch = useAppDispatch()
  const [isConnecting, setIsConnecting] = useState(false)
  const [email, setEmail] = useState('')
  const { isSending, send } = useSending()
  const isOn = entityDetail.has_connected_giving === true

  const change = (has_connected_giving: boolean) =>
    send(() =>
      showWorking(
        dispatch(
          request(has_connected_giving ? 'connectVoreviv' : 'enableVoreviv', {
            body: {
              ...(has_connected_giving ? { email: email.trim() } : { value: false }),
              entity: entityName,
              id,
            },
            ok: (...reply) => {
              setIsConnecting(false)
              AppEventBus.emit('recordChanged', { id, changes: { has_connected_giving } })
              reload()
              told(...reply)
            },
            refused: told,
            lost: () => {
              // It may have been done all the same.
              reload()
              toastLost()
            },
          }),
        ),
      ),
    )
  const ask = () =>
    showDialog({
      text: isOn ? Strings.suretoOFFrecevingDonation : Strings.suretoNOrecevingDonation,
      buttons: [
        { text: Strings.cancel, isCancel: true },
        { text: Strings.ok, onPress: () => (isOn ? change(false) : setIsConnecting(true)) },
      ],
    })
  const register = () => {
    setIsConnecting(false)
    NavigationService.navigate('GivingWebPage', { url: ApiEndpoints.vOrevivUrl, title: 'Voreviv' })
  }

  return (
    <SettingLine icon="gift-outline" title={Strings.enableGiving}>
      <OnOff label={Strings.enableGiving} value={isOn} disabled={isSending} onValueChange={ask} />
      <PopUp visible={isConnecting} onClose={() => setIsConnecting(false)} style={styles.card}>
        <IconButton
          icon="close"
          label={Strings.close}
          onPress={() => setIsConnecting(false)}
          style={styles.close}
        />
        <Text accessibilityRole="header" style={styles.title}>
          {Strings.connectVoreviv}
        </Text>
        <TextInput
          accessibilityLabel={Strings.enterEmailAddress}
          placeholder={Strings.enterEmailAddress}
          placeholderTextColor={AppColors.appText}
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          returnKeyType="done"
          value={email}
          onChangeText={setEmail}
          style={styles.input}
        />
        <MainButton
          text={Strings.submitForm}
          disabled={!email.trim() || isSending}
          onPress={() => change(true)}
        />
        <Text style={styles.foot}>
          {Strings.noVorevivAccount}{' '}
          <Link onPress={register} style={styles.link}>
            {Strings.registerHere}
          </Link>
        </Text>
      </PopUp>
    </SettingLine>
  )
}

const styles = StyleSheet.create({
  card: { gap: 18 },
  close: { position: 'absolute', top: 16, right: 16, zIndex: 1 },
  title: { ...text.title, textAlign: 'center' },
  input: {
    ...text.input,
    ...noOutline,
    minHeight: 50,
    paddingHorizontal: 16,
    borderRadius: 14,
    backgroundColor: AppColors.ground,
  },
  foot: { ...text.small, textAlign: 'center' },
  link: { ...text.strong, color: AppColors.link },
})
