import { useEffect, useState } from 'react'
import { Screen } from '../../components/screen/Screen'
import { updateFirebaseToken } from '../../device/updateFirebaseToken'
import { getS3Config } from '../../device/uploadConfiguration'
import { useAppLinks } from '../../device/useAppLinks'
import { Strings } from '../../localization/Strings'
import { openLink } from '../../navigation/openLink'
import { refreshSuggestions } from '../../network/searchAPI'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { useKeptMessages } from '../chat/room/useKeptMessages'
import { notificationOpenInProperPage } from '../notifications/openNotification'
import { useUnsentPosts } from '../posts/unsentPosts'
import { HomeHeader } from '../shell/HomeHeader'
import { isProven } from '../signup/passcodes/passcodes'
import { VerifyAccountPrompt } from '../signup/passcodes/VerifyAccountPrompt'
import { NewsFeedList } from './NewsFeedList'
import { useChatNotices } from './useChatNotices'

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
    dispatch(isProven).then(isIt => setAsksForProof(isIt === false))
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
