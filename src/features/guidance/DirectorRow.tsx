import { StyleSheet, Text } from 'react-native'
import { RoundTextButton } from '../../components/TextButton'
import { text } from '../../components/textStyles'
import { EntityListCard } from '../../lists/cards/EntityListCard'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { isMe } from '../../session/AppSingleToken'
import { useAppDispatch } from '../../store/AppStore'
import { fullName } from '../../utils/people'
import { useSending } from '../../utils/useSending'
import { ChatButton } from '../chat/ChatButton'
import { openGuidance } from '../chat/openChat'
import { requestSupport } from './directors'
import { DirectorRequestStatus, type SpiritualDirectorRecord } from './records'

/** Asks a director for support; talks to one who has agreed. */
const SupportButton = ({ director }: { director: SpiritualDirectorRecord }) => {
  const { _id, supportStatus = DirectorRequestStatus.none } = director
  const dispatch = useAppDispatch()
  const { isSending, send } = useSending()
  const name = fullName(director)
  if (isMe(_id)) return null
  switch (Number(supportStatus)) {
    case DirectorRequestStatus.none:
      return (
        <RoundTextButton
          btnText={Strings.REQUEST}
          label={`${Strings.REQUEST} ${name}`}
          disabled={isSending}
          onPress={() => send(() => dispatch(requestSupport(_id)))}
        />
      )
    case DirectorRequestStatus.requested:
      return <Text style={styles.pending}>{Strings.Pending}...</Text>
    default:
      return <ChatButton name={name} onPress={() => openGuidance(director)} />
  }
}

interface Props {
  director: SpiritualDirectorRecord
  /** The screen that shows the director's posts. */
  feed?: 'SpiritualDirectorFeeds' | 'SDFeed'
}

export const DirectorRow = ({ director, feed = 'SpiritualDirectorFeeds' }: Props) => (
  <EntityListCard
    data={{ item: director }}
    type="user"
    tapAction={() => NavigationService.navigateToStackAction(feed, { id: director._id })}
  >
    <SupportButton key={director._id} director={director} />
  </EntityListCard>
)

const styles = StyleSheet.create({
  pending: { ...text.small, paddingVertical: 10 },
})
