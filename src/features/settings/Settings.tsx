import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useReducer } from 'react'
import { ScrollView } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlaceContext, tellMoved } from '../../components/meantPress'
import { Screen } from '../../components/screen/Screen'
import { languageOf, Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ScreenProps } from '../../navigation/ScreenProps'
import type { Answer } from '../../network/request'
import { useAdChoices } from '../../platform/feedAd'
import { AppSingleToken } from '../../session/AppSingleToken'
import { option } from '../../settings/options'
import { type Setting, SettingRows } from '../../settings/SettingRows'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { ServerReply } from '../../types'
import { ask } from '../../utils/ask'
import { useAppEvent } from '../../utils/hooks'
import { toast, toastError } from '../../utils/notices'
import { useSending } from '../../utils/useSending'
import { deleteAccount } from './AccountActions'
import { choosePlace, followDevice } from './position'
import { saveSettings } from './saveSettings'
import { usePasswordExists } from './usePasswordExists'

/** The place of all that can be pressed here. */
const lines = 'settings'

const languages = [option(1, 'english'), option(2, 'spanish'), option(3, 'filipino')]

/** Every text on every screen changes: the app starts over. */
const changeLanguage = (appLanguage: number) =>
  saveSettings({ appLanguage }, async () => {
    await Strings.setLanguage(languageOf(appLanguage))
    toast(Strings.uHaveChangeLangSucess)
    NavigationService.startOver('Splash')
  })

/** The settings of the account. Each is saved as soon as it changes. */
export function Settings({ navigation, route }: ScreenProps<'Settings'>) {
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const chooseAds = useAdChoices()
  // Most accounts have one. It may take a while until the server tells.
  const passwordExists = usePasswordExists(route.params.passwordExists) ?? true
  // The session tells nobody when it changes.
  const [, redraw] = useReducer(count => count + 1, 0)
  useFocusEffect(useCallback(() => redraw(), []))
  useAppEvent('reloadUserBadge', redraw)

  const move =
    (step: typeof followDevice): AppThunk<Promise<Answer>> =>
    async go => {
      const answer = await go(step())
      // The line of the place comes, goes or grows, and those below it move.
      tellMoved(place => place === lines)
      redraw()
      return answer
    }
  /** The app starts over by it: nobody shall have begun something else by then. */
  const speak =
    (language: number): AppThunk<Promise<Answer>> =>
    async go =>
      (await send(() => go(changeLanguage(language)))) ?? { outcome: 'late', reply: {} as ServerReply }
  const saveAll = () => {
    if (!AppSingleToken.username) return toastError(`${Strings.Enter} ${Strings.userName}`)
    send(() => dispatch(saveSettings()))
  }
  const askDelete = () =>
    ask(Strings.deleteMsg, () => send(() => dispatch(deleteAccount())), Strings.deleteAccount, [
      Strings.cancel,
      Strings.ok,
    ])

  const followsDevice = AppSingleToken.isUseCurrentLocation()
  const place: Setting = {
    title: Strings.setMyLocationTo,
    icon: 'location-outline',
    hint: AppSingleToken.manuallyAddress,
    opens: () => dispatch(move(choosePlace)),
  }
  const rows: Setting[] = [
    {
      title: Strings.showGroupIManage,
      icon: 'people-outline',
      switch: {
        value: AppSingleToken.showGroupProfile,
        save: showGroupProfile => saveSettings({ showGroupProfile }),
      },
    },
    {
      title: Strings.userMyCurrLoaction,
      icon: 'navigate-outline',
      switch: {
        value: followsDevice,
        question: isOn => (isOn ? Strings.areYouSureToONTheLocation : Strings.areYouSureToOffTheLocation),
        save: isOn => move(isOn ? followDevice : choosePlace),
      },
    },
    ...(followsDevice ? [] : [place]),
    {
      title: Strings.selectLanguage,
      icon: 'language-outline',
      choice: {
        options: languages,
        // The account's own may have changed on another device, and shows from the next start on.
        value: languages.find(({ value }) => languageOf(value) === Strings.getLanguage())?.value,
        question: language =>
          `${Strings.updateAppLanguage}${languages.find(({ value }) => value === language)?.label()}?`,
        save: language => speak(Number(language)),
      },
    },
    {
      title: passwordExists ? Strings.Change_Password : Strings.addPassword,
      icon: 'lock-closed-outline',
      opens: () => navigation.push('AddPassword', { passwordExists }),
    },
    {
      title: Strings.blockList,
      icon: 'ban-outline',
      opens: () => navigation.navigate('BlockList'),
    },
    ...(chooseAds
      ? [{ title: Strings.adChoices, icon: 'megaphone-outline' as const, opens: chooseAds }]
      : []),
    { title: Strings.deleteAccount, icon: 'trash-outline', opens: askDelete },
  ]
  return (
    <Screen
      title={Strings.settings}
      right={{ text: Strings.save.toUpperCase(), onPress: saveAll }}
      loading={isSending}
      style={{ backgroundColor: AppColors.white }}
    >
      <ScrollView>
        <PlaceContext value={lines}>
          <SettingRows rows={rows} />
        </PlaceContext>
      </ScrollView>
    </Screen>
  )
}
