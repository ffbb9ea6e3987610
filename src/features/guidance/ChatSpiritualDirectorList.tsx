import { Screen } from '../../components/screen/Screen'
import { Strings } from '../../localization/Strings'
import { inboxScreens } from '../chat/inbox/inboxes'

/** The user's conversations with spiritual directors, and as one. */
export const ChatSpiritualDirectorList = () => (
  <Screen title={Strings.mySpiritualDirectors}>
    <inboxScreens.ChatGuidanceInbox />
  </Screen>
)
