import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Screen } from '../../components/screen/Screen'
import { text } from '../../components/textStyles'
import { useLeaveQuestion } from '../../forms/useLeaveQuestion'
import { Strings } from '../../localization/Strings'
import type { ScreenProps } from '../../navigation/ScreenProps'
import { openWindow } from '../../platform/ownWindow'
import { isWebAddress } from '../../platform/WebView/types'
import { useAppDispatch } from '../../store/AppStore'
import { showDialog, toast } from '../../utils/notices'
import { useSending } from '../../utils/useSending'
import { PageBeside } from '../web/PageBeside'
import { WebFrame } from '../web/WebPage'
import { webTitle } from '../web/webTitle'
import { reportCheckout } from './payment'
import { returnedWith } from './returnedWith'
import { ThankYouForDonating } from './ThankYou'
import { useEndOfRoad } from './useEndOfRoad'

interface Props {
  url: string
  onNavigate?: (address: string) => void
}

/** Banks and giving sites let no other page frame them, so a browser shows them beside the app. */
const PaymentBeside = ({ url, onNavigate }: Props) => {
  const newest = useRef(onNavigate)
  newest.current = onNavigate
  const close = useRef<() => void>(undefined)
  const open = () => {
    close.current?.()
    close.current = openWindow?.(url, address => newest.current?.(address))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tap that led here opens it once
  useEffect(() => {
    // Firefox does other work while it opens a window, and React must not be in the middle of its own.
    const timer = setTimeout(open)
    return () => {
      clearTimeout(timer)
      // Nobody waits for the end of a visit to a giving site, which may last.
      if (newest.current) close.current?.()
    }
  }, [])
  return <PageBeside hint={Strings.paymentPageHint} button={Strings.openPaymentPage} onOpen={open} />
}

const OutsidePage = (props: Props) =>
  !isWebAddress(props.url) ? (
    <Text style={styles.none}>{Strings.noContenteShow}</Text>
  ) : openWindow ? (
    <PaymentBeside {...props} />
  ) : (
    <WebFrame {...props} />
  )

/** The giving site of a page. */
export const GivingWebPage = ({ route }: ScreenProps<'GivingWebPage'>) => (
  <Screen title={route.params.title ?? webTitle(route.params.url)} style={styles.screen}>
    <OutsidePage url={route.params.url} />
  </Screen>
)

/** A page on which a payment is made, and from which the donor comes back with its number or that of a bank account. */
export const WebPagePay = ({ route, navigation }: ScreenProps<'WebPagePay'>) => {
  const { url, paymentId, gift, callBack } = route.params
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  // Who has left could pay the same again before the server has heard of it.
  useLeaveQuestion(false, isSending)
  /** The checkout that the server has heard of. */
  const [paid, setPaid] = useState<string>()
  const isDone = useRef(false)
  useEndOfRoad(!!paid)
  const follow = async (address: string) => {
    const { checkOutId, bankId } = returnedWith(address)
    // Phones tell of a page when it begins to load and when it is there.
    if (checkOutId && checkOutId === paid) return
    if (checkOutId) {
      const answer = await send(() => dispatch(reportCheckout(paymentId, checkOutId, gift)))
      if (!answer) return
      if (answer.outcome === 'lost')
        // The gift is paid, and the server must hear of it.
        return showDialog({
          text: Strings.networkRequestFailed,
          buttons: [{ text: Strings.tryAgain, onPress: () => follow(address) }],
        })
      if (answer.outcome !== 'ok') return toast(answer.reply.msg || Strings.networkRequestFailed)
      if (!openWindow) toast(Strings.thanksForDonatingText)
      setPaid(checkOutId)
    } else if (bankId && callBack && !isDone.current) {
      isDone.current = true
      navigation.goBack()
      callBack(bankId)
    }
  }
  // On phones the payment page itself gives thanks.
  if (paid && openWindow) return <ThankYouForDonating />
  return (
    <Screen header="logo" title={Strings.paymentTitle} loading={isSending} style={styles.screen}>
      <OutsidePage url={url} onNavigate={follow} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  none: { ...text.body, margin: 'auto', padding: 24, textAlign: 'center' },
})
