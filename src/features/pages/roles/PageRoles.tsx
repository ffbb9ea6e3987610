import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { EntityListCard } from '../../../lists/EntityListCard'
import { Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { type Answer, request } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { toast } from '../../../utils/notices'
import { adminCoAdminList } from '../../posts/comments/CommentActions'
import { businessEntityMemberList } from '../BusinessActions'
import { groupEntityMemberList } from '../GroupMemberActions'
import type { HomeKind } from '../home/homes'
import { parishEntityMemberList } from '../ParishActions'
import { InviteByName, InviteMember, type Member } from './RoleInvites'

/** How the kinds of page differ here. */
const kinds: Record<
  HomeKind,
  {
    name: string
    members: (id: string) => AppThunk<Promise<Answer>>
    endpoint: ApiKey
    /** The invitation of a person to a page. */
    body: (page: string, person: string) => object
  }
> = {
  group: {
    name: 'Group',
    members: id => groupEntityMemberList({ id, entity: 'group' }),
    endpoint: 'inviteGroupCoAdmin',
    body: (groupId, receiverId) => ({ groupId, receiverId, action: true }),
  },
  business: {
    name: 'Business',
    members: id => businessEntityMemberList({ id, entity: 'business' }),
    endpoint: 'inviteBusinessCoAdmin',
    body: (businessId, receiverId) => ({ businessId, receiverId, action: true }),
  },
  parish: {
    name: 'Parish',
    members: id => parishEntityMemberList({ id, entity: 'parish' }),
    endpoint: 'inviteParishCoAdmin',
    body: (parishId, id) => ({ parishId, id, action: true }),
  },
}

/** Who runs a page, and the way to invite somebody to help. */
const PageRoles = ({ kind, route }: { kind: HomeKind } & ScreenProps<'ManageRoles'>) => {
  const dispatch = useAppDispatch()
  const { name, members: loadMembers, endpoint, body } = kinds[kind]
  const { id } = route.params
  const [members, setMembers] = useState<Member[]>([])
  const [{ admin = [], coAdmin = [] }, setRoles] = useState<Record<string, ServerRecord[] | undefined>>({})

  useEffect(() => {
    dispatch(loadMembers(id)).then(({ outcome, reply }) => {
      if (outcome === 'ok') setMembers(reply.response.data ?? [])
    })
    dispatch(adminCoAdminList({ id, entity: kind, admin: true })).then(({ outcome, reply }) => {
      if (outcome === 'ok') setRoles(reply.response ?? {})
    })
  }, [dispatch, loadMembers, id, kind])

  const invite = async (person: string) => {
    const { outcome } = await dispatch(
      request(endpoint, {
        body: body(id, person),
        ok: () => toast(`${name} assign Admin & Co-Admin. Invitation Sent!`),
      }),
    )
    return outcome === 'ok'
  }
  const form = { hasAdmin: admin.length > 0, nobody: `${name} assign Admin & Co-Admin. Try Again!`, invite }
  return (
    <Screen title={Strings.manageRoles} loading={[endpoint]} aboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
        <Text style={styles.text}>
          Everyone who works on your {name} can have a different role depending on what they need to work on.
        </Text>
        <Heading text={`Assign a New ${name} Role`} />
        <InviteMember {...form} members={members} />
        <Heading text="Send Invite by name or by email" />
        <InviteByName {...form} />
        <Heading text="Existing Page Roles" />
        <Role title="Admin" hint="Can manage all aspects of the Page." people={admin} />
        <Role title="Co-Admin" people={coAdmin} />
      </ScrollView>
    </Screen>
  )
}

const Heading = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {text}
  </Text>
)

const openPerson = ({ _id, userId }: ServerRecord) => openEntity('user', userId ?? _id)

const Role = ({ title, hint, people }: { title: string; hint?: string; people: ServerRecord[] }) => (
  <>
    <Text style={styles.role}>{title}</Text>
    {hint && <Text style={styles.text}>{hint}</Text>}
    {people.map(person => (
      <EntityListCard
        key={person._id ?? person.userId}
        data={{ item: person }}
        type="user"
        tapAction={openPerson}
        details={person.adminStatus === 2 ? 'Admin' : ''}
      />
    ))}
  </>
)

const rolesOf = (kind: HomeKind) => (props: ScreenProps<'ManageRoles'>) => (
  <PageRoles kind={kind} {...props} />
)
export const ManageRoles = rolesOf('group')
export const ManageRolesBusiness = rolesOf('business')
export const ManageRolesParish = rolesOf('parish')

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white },
  column: { paddingTop: 16, paddingBottom: 40 },
  text: { ...text.small, paddingHorizontal: 16 },
  heading: { ...text.title, marginTop: 28, marginBottom: 12, paddingHorizontal: 16 },
  role: { ...text.bold, marginTop: 12, marginBottom: 2, paddingHorizontal: 16, color: AppColors.appTheme },
})
