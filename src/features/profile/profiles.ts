import type { CardButton } from '../../components/CardButtons'
import { Strings } from '../../localization/Strings'
import type { ParamsOf } from '../../navigation/RouteParams'
import type { AppNavigation } from '../../navigation/ScreenProps'
import { askAbout } from '../../network/openPage'
import { type Answer, request, silent } from '../../network/request'
import type { ProfileRecord } from '../../records/ProfileRecord'
import { AppSingleToken } from '../../session/AppSingleToken'
import { isParishAccount } from '../../session/isParishAccount'
import type { AppThunk } from '../../store/actions'
import { showDialog } from '../../utils/notices'
import { openChat } from '../chat/openChat'
import { tellFriendship, turnBlock } from '../people/friendActions'
import { endorseButton, friendButton, unfriendButton } from '../people/memberButtons'
import { profilesOf } from './ProfilePage'
import type { OpenProfile, ProfileForm } from './profileForm'
import { ownPosts } from './profilePosts'

/** Whoever has blocked the user is closed to them, even where the server still gives the record. */
const loadMember =
  (id: string, { goBack, isFocused }: AppNavigation): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const asked = { ...silent, loader: 'none' } as const
    const [answer, { reply }] = await Promise.all([
      dispatch(
        askAbout(
          id,
          request('userDetails', {
            ...asked,
            body: { id },
            latest: `profile ${id}`,
            ok: tellFriendship(id),
          }),
        ),
      ),
      // Few have been blocked: the profile does not wait long for an answer that got lost.
      dispatch(request('newBlockUserList', { ...asked, body: { all: true }, patience: 8000 })),
    ])
    if (![reply.response?.blockedMeList].flat().includes(id)) return answer
    const msg = Strings.accountPrivate
    // Whoever has gone on meanwhile need not hear of it.
    if (isFocused())
      showDialog({
        title: Strings.ooops,
        text: msg,
        buttons: [{ text: Strings.ok.toUpperCase(), onPress: () => goBack() }],
      })
    return { outcome: 'refused', reply: { ...answer.reply, msg } }
  }

/** Names a profile by its first name, unless that is too long for a title. */
export const titleOf = ({ firstName, name = '' }: ProfileRecord) => {
  const [word] = name.trim().split(' ')
  const known = firstName || (word.length < 16 && word)
  return known ? Strings.profileOf.replace('{name}', () => known) : ''
}

const block = ({ person, navigation }: OpenProfile): CardButton => {
  const { blockStatus } = person
  return {
    icon: blockStatus ? 'lock-open-outline' : 'ban-outline',
    text: blockStatus ? Strings.unblock : Strings.block,
    question: blockStatus ? Strings.doYouWantUnblock : Strings.doYouWantBlock,
    send: () => async dispatch => {
      const answer = await dispatch(turnBlock(person))
      if (answer.outcome === 'ok') navigation.goBack()
      return answer
    },
  }
}
/** Anybody but the user. */
export const member: ProfileForm<ParamsOf<'UserProfile'>> = {
  title: person => (person ? titleOf(person) : ''),
  load: loadMember,
  buttons(open) {
    const { person, params, navigation } = open
    if (person.blockStatus) return [block(open)]
    const chat = () => (params.isCommingFrom === 'ChatMessage' ? navigation.goBack() : openChat(person))
    return [...(isParishAccount() ? [] : [friendButton(person, chat)]), endorseButton(person)]
  },
  menu(open) {
    const report: CardButton = { icon: 'flag-outline', text: Strings.report, open: open.report }
    return open.person.friendStatus
      ? [unfriendButton(open.person), report, block(open)]
      : [block(open), report]
  },
}

/** What the session knows of its user. */
const ownProfile = (): ProfileRecord => {
  const { _id, name, firstName, lastName, prefix, suffix, username, profilePic } = AppSingleToken
  const { aboutMe, job, university, dob, instagramId } = AppSingleToken
  return {
    ...{ _id, name, firstName, lastName, prefix, suffix, username, profilePic },
    ...{ aboutMe, job, university, dob, badge: Number(AppSingleToken.badge), hasInstagram: !!instagramId },
  }
}

const own: ProfileForm = {
  title: () => Strings.profile,
  of: () => AppSingleToken._id,
  known: ownProfile,
  load: () =>
    request('getUserProfile', {
      via: 'get',
      loader: 'none',
      latest: 'own profile',
      ok: ({ response }) => AppSingleToken.saveProfile(response),
    }),
  posts: ownPosts,
}

export const profiles = profilesOf({ UserProfile: member, MyProfile: own })
