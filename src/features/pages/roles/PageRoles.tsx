import { useCallback, useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Screen } from '../../../components/screen/Screen'
import { text } from '../../../components/textStyles'
import { EntityListCard } from '../../../lists/cards/EntityListCard'
import { Lost } from '../../../lists/paging/Lost'
import { SkeletonList } from '../../../lists/skeleton/SkeletonList'
import { type StringKey, Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { type Answer, request } from '../../../network/request'
import type { UserRecord } from '../../../records/UserRecord'
import { useAppDispatch } from '../../../store/AppStore'
import type { AppThunk } from '../../../store/actions'
import { toast } from '../../../utils/notices'
import { adminCoAdminList } from '../../posts/comments/CommentActions'
import { businessEntityMemberList } from '../BusinessActions'
import { groupEntityMemberList } from '../GroupMemberActions'
import type { HomeKind } from '../home/homes'
import { parishEntityMemberList } from '../ParishActions'
import { InviteByName, InviteMember, type Member } from './RoleInvites'

/** Somebody who runs the page, or helps to. The server may tell no more than who that is by name. */
interface Runner extends Partial<UserRecord> {
  adminStatus?: number
}
type Roles = Record<'admin' | 'coAdmin', Runner[]>

/** How the kinds of page differ here. */
const kinds: Record<
  HomeKind,
  {
    name: StringKey
    members: (id: string) => AppThunk<Promise<Answer>>
    endpoint: ApiKey
    /** The invitation of a person to a page. */
    body: (page: string, person: string) => object
  }
> = {
  group: {
    name: 'group',
    members: id => groupEntityMemberList({ id, entity: 'group' }),
    endpoint: 'inviteGroupCoAdmin',
    body: (groupId, receiverId) => ({ groupId, receiverId, action: true }),
  },
  business: {
    name: 'business',
    members: id => businessEntityMemberList({ id, entity: 'business' }),
    endpoint: 'inviteBusinessCoAdmin',
    body: (businessId, receiverId) => ({ businessId, receiverId, action: true }),
  },
  parish: {
    name: 'parish',
    members: id => parishEntityMemberList({ id, entity: 'parish' }),
    endpoint: 'inviteParishCoAdmin',
    body: (parishId, id) => ({ parishId, id, action: true }),
  },
}

/** Who runs a page, and the way to invite somebody to help. */
const PageRoles = ({ kind, route }: { kind: HomeKind } & ScreenProps<'ManageRoles'>) => {
  const dispatch = useAppDispatch()
  const { name, members: loadMembers, endpoint, body } = kinds[kind]
  const about = (text: string) => text.replace('{page}', Strings[name])
  const { id } = route.params
  const [members, setMembers] = useState<Member[]>([])
  const [roles, setRoles] = useState<Roles>()
  const [isLost, setIsLost] = useState(false)

  const load = useCallback(() => {
    setIsLost(false)
    dispatch(loadMembers(id)).then(({ outcome, reply }) => {
      const { data } = reply.response ?? {}
      if (outcome === 'ok' && data) setMembers(data)
      else if (outcome === 'ok' || outcome === 'lost') setIsLost(true)
    })
    dispatch(adminCoAdminList({ id, entity: kind, admin: true })).then(({ outcome, reply }) => {
      const { admin = [], coAdmin = [] } = reply.response ?? {}
      if (outcome === 'lost') setIsLost(true)
      else setRoles({ admin, coAdmin })
    })
  }, [dispatch, loadMembers, id, kind])
  useEffect(load, [load])

  const invite = async (person: string) => {
    const { outcome } = await dispatch(
      request(endpoint, {
        body: body(id, person),
        ok: () => toast(about(Strings.roleInvited)),
      }),
    )
    return outcome === 'ok'
  }
  const form = { hasAdmin: !!roles?.admin.length, nobody: about(Strings.roleNobody), invite }
  return (
    <Screen title={Strings.manageRoles} loading={[endpoint]} aboveKeyboard style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
        <Text style={styles.text}>{about(Strings.rolesExplained)}</Text>
        <Heading text={about(Strings.assignNewRole)} />
        <InviteMember {...form} members={members} />
        <Heading text={Strings.inviteByNameOrEmail} />
        <InviteByName {...form} />
        <Heading text={Strings.existingRoles} />
        {isLost ? (
          <Lost retry={load} />
        ) : roles ? (
          <>
            <Role title={Strings.admin} hint={Strings.adminCanAll} people={roles.admin} />
            <Role title={Strings.coAdmin} people={roles.coAdmin} />
          </>
        ) : (
          <SkeletonList loaderType="user" number={2} scrollEnabled={false} />
        )}
      </ScrollView>
    </Screen>
  )
}

const Heading = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {text}
  </Text>
)

const Role = ({ title, hint, people }: { title: string; hint?: string; people: Runner[] }) => (
  <>
    <Text style={styles.role}>{title}</Text>
    {hint && <Text style={styles.text}>{hint}</Text>}
    {people.map((person, index) => {
      const id = person.userId ?? person._id
      return (
        <EntityListCard
          key={id ?? index}
          data={{ item: person }}
          type="user"
          tapAction={id ? () => openEntity('user', id) : undefined}
          details={person.adminStatus === 2 ? Strings.admin : ''}
        />
      )
    })}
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
