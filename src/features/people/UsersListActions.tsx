import { StyleSheet } from 'react-native'
import { CardMenu } from '../../components/CardButtons'
import { IconButton } from '../../components/IconButton'
import { Strings } from '../../localization/Strings'
import { openEntity } from '../../navigation/openEntity'
import type { UserRecord } from '../../records/UserRecord'
import { fullName } from '../../utils/people'
import { openChat } from '../chat/openChat'
import { unfriendButton } from './memberButtons'

/** What else one can do with a friend, from wherever they are listed. */
export const UsersListActions = ({ userDetails }: { userDetails: UserRecord }) => (
  <CardMenu
    entries={[
      {
        icon: 'chatbubble-ellipses-outline',
        text: Strings.directMessage,
        open: () => openChat(userDetails),
      },
      {
        icon: 'person-outline',
        text: Strings.viewProfile,
        open: () => openEntity('user', userDetails.userId ?? userDetails._id),
      },
      unfriendButton(userDetails),
    ]}
    customButton={open => (
      <IconButton
        icon="ellipsis-vertical"
        label={`${Strings.more} ${fullName(userDetails)}`}
        hitSlop={0}
        onPress={open}
        style={styles.more}
      />
    )}
  />
)

const styles = StyleSheet.create({ more: { width: 44, minHeight: 44 } })
