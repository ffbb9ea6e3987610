import { useEffect, useState } from 'react'
import { Loader } from '../../../components/screen/Loader'
import { Screen } from '../../../components/screen/Screen'
import { Lost } from '../../../lists/paging/Lost'
import { Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { log } from '../../../utils/log'
import { toast } from '../../../utils/notices'
import { reconnect } from '../core/connection'
import { readEntry } from '../core/inbox'
import { businessRoom, conversationOf, roomOf } from '../core/kinds'
import { identify, isPosing } from '../core/known'
import { ChatRoom } from './ChatRoom'

/** Two people, or a group. */
export const ChatPage = ({ route: { params }, navigation }: ScreenProps<'ChatPage'>) => (
  <ChatRoom room={roomOf(params)} status={params.status} navigation={navigation} />
)

/** Two who have found each other in match. */
export const ChatMatchPage = ({ route: { params }, navigation }: ScreenProps<'ChatMatchPage'>) => (
  <ChatRoom room={roomOf(params)} navigation={navigation} />
)

/** Somebody and their spiritual director. */
export const ChatPageGuidence = ({ route: { params }, navigation }: ScreenProps<'ChatPageGuidence'>) => (
  <ChatRoom
    room={roomOf(params)}
    navigation={navigation}
    about={{
      label: Strings.viewProfile,
      icon: { name: 'person-outline' },
      open: () => navigation.navigate('GuidanceProfile', { userId: params.reciever._id ?? '' }),
    }}
  />
)

/** A conversation of the own list, once it is sure that its business is one. */
const readBusiness = async (chatRoomId: string) => {
  const entry = await readEntry('businessinbox', chatRoomId)
  if (entry?.businessId) await identify('business', entry.businessId)
  return entry && !isPosing(entry) ? conversationOf(entry) : undefined
}

/** A business and one of its customers. A notice names only the room: the own list has the rest. */
export const ChatBusinessPage = ({ route: { params }, navigation }: ScreenProps<'ChatBusinessPage'>) => {
  const [business, setBusiness] = useState(params.business)
  const [isLost, setIsLost] = useState(false)
  const { chatRoomId } = params
  const { goBack } = navigation
  useEffect(() => {
    if (business || !chatRoomId || isLost) return
    readBusiness(chatRoomId).then(
      found => {
        if (found) return setBusiness(found)
        toast(Strings.couldNotLoad)
        goBack()
      },
      error => {
        log('A conversation with a business could not be read', error)
        setIsLost(true)
      },
    )
  }, [business, chatRoomId, isLost, goBack])
  const retry = () => {
    reconnect()
    setIsLost(false)
  }
  if (!business) return <Screen>{isLost ? <Lost alone retry={retry} /> : <Loader />}</Screen>
  return (
    <ChatRoom
      room={businessRoom(business)}
      navigation={navigation}
      about={{
        label: Strings.viewBusiness,
        icon: { name: 'briefcase-outline' },
        open: () => openEntity('business', { _id: business.businessId, name: business.businessName }),
      }}
    />
  )
}
