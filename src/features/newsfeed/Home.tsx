import { useEffect, useState } from 'react'
import { Screen } from '../../components/screen/Screen'
import { updateFirebaseToken } from '../../device/updateFirebaseToken'
import { getS3Config } from '../../device/uploadConfiguration'
import { useAppLinks } from '../../device/useAppLinks'
import { Strings } from '../../localization/Strings'
import { openLink } from '../../navigation/openLink'
import { request, silent } from '../../network/request'
import { refreshSuggestions } from '../../network/searchAPI'
import { AppSingleToken } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { useKeptMessages } from '../chat/room/useKeptMessages'
import { notificationOpenInProperPage } from '../notifications/openNotification'
import { useUnsentPosts } from '../posts/unsentPosts'
import { HomeHeader } from '../shell/HomeHeader'
import { VerifyAccountPrompt } from '../signup/passcodes/VerifyAccountPrompt'
import { NewsFeedList } from './NewsFeedList'
import { useChatNotices } from './useChatNotices'

/** Whether the account has proven neither its phone number nor its address. Unknown counts as proven. */
const isUnproven: AppThunk<Promise<boolean>> = async dispatch => {
  const { outcome, reply } = await dispatch(
    request('userDetails', {
      body: { id: AppSingleToken._id },
      loader: 'none',
      ...silent,
    }),
  )
  const { response } = reply
  return outcome === 'ok' && !!response && !response.isPhoneVerify && !response.isEmailVerify
}

/** What other screens will want soon. */
const prepare: AppThunk = (dispatch, getState) => {
  dispatch(updateFirebaseToken())
  dispatch(refreshSuggestions())
  if (!getState().loaderReducer.s3ConfigObj) dispatch(getS3Config())
}

/** The first tab: the feed, and the work that goes on while a member is signed in. */
export function Home() {
  const dispatch = useAppDispatch()
  const [asksForProof, setAsksForProof] = useState(false)

  useAppLinks(openLink)
  useAppEvent('notificationReceive', notificationOpenInProperPage)
  useChatNotices()
  useKeptMessages()
  useUnsentPosts()
  useEffect(() => {
    dispatch(isUnproven).then(setAsksForProof)
    dispatch(prepare)
  }, [dispatch])

  return (
    <Screen header="none" inTab>
      <VerifyAccountPrompt visibility={asksForProof} closeModal={() => setAsksForProof(false)} />
      <HomeHeader title={Strings.home} />
      <NewsFeedList />
    </Screen>
  )
}
