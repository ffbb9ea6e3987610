import { type About, type ListForm, own, query, type RowButton } from '../../../lists/listForm'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { type Answer, request, silent, toastMessage } from '../../../network/request'
import type { AppThunk } from '../../../store/actions'
import type { ServerRecord } from '../../../types'
import { coordinates } from '../../../utils/device/position'
import { toast } from '../../../utils/notices'
import {
  getVerifyBusiness,
  getVerifyGroups,
  getVerifyUsers,
  verifyUnverifyMemberBusiness,
} from '../BusinessAdminActions'
import { verifyGroupMember, verifyUnverifyMember } from '../GroupActions'
import { markVerified, verifiedIds } from './verifiedIds'

/** What can be verified, by the word in the parameters that asks for it. */
const kinds = {
  users: { model: 'User', entity: 'user', name: 'name', title: 'veryfiedUser', many: 'people' },
  groups: { model: 'Group', entity: 'group', name: 'groupName', title: 'verifiedGroups', many: 'groups' },
  companies: {
    model: 'Business',
    entity: 'business',
    name: 'businessName',
    title: 'verifiedCompanies',
    many: 'companies',
  },
  business: {
    model: 'Business',
    entity: 'business',
    name: 'businessName',
    title: 'verifiedBusinessServices',
    many: 'businessServices',
  },
} as const
type Kind = {
  model: string
  entity: 'user' | 'group' | 'business'
  name: string
  title: StringKey
  many: StringKey
}
const kindOf = ({ params }: About): Kind => (kinds as Record<string, Kind>)[params.action] ?? kinds.users
/** Businesses are listed by type, companies unless the parameters say otherwise. */
const typeOf = ({ params }: About) => Number(params.type ?? 1)

const titleOf = (about: About) => Strings[kindOf(about).title]

/** The button of a row that the page has verified, or has not. */
const verifying = (
  isVerified: boolean,
  more: (action: boolean) => Omit<RowButton, 'text' | 'isMain'>,
): RowButton[] => [
  {
    text: isVerified ? Strings.unverify.toUpperCase() : Strings.VERIFY,
    isMain: !isVerified,
    ...more(!isVerified),
  },
]
const question = (action: boolean, name: string) =>
  `${Strings.aruSureWantTo} ${(action ? Strings.VERIFY : Strings.unverify).toLowerCase()} "${name}"?`

const groupLists: Record<string, { endpoint: ApiKey; more?: object }> = {
  users: { endpoint: 'groupMemberList', more: { onlyMember: true, verifyStatus: false } },
  groups: { endpoint: 'connectedGroupsByGroup' },
  companies: { endpoint: 'connectedBusinessByGroup', more: { businessType: 1 } },
  business: { endpoint: 'connectedBusinessByGroup', more: { businessType: 2 } },
}
const businessLists: Record<string, { endpoint: ApiKey; more?: object }> = {
  users: { endpoint: 'businessFollowers', more: { onlyMember: true } },
  groups: { endpoint: 'connectedGroupByBusiness' },
  companies: { endpoint: 'connectedBusinessByBusiness', more: { businessType: 1 } },
  business: { endpoint: 'connectedBusinessByBusiness', more: { businessType: 2 } },
}
const nothingFor = (text: 'foundAssociated' | 'foundWithThisBusiness') => (about: About) =>
  `${Strings.No} ${Strings[kindOf(about).many].toLowerCase()} ${Strings[text]}`

/** The lists of a business by kind, whose rows the store keeps. */
const ofBusiness = (
  flag: 'verified' | 'verifiedUser',
  form: Pick<ListForm, 'load' | 'held' | 'empty'>,
  kindFor: (about: About) => Kind,
): ListForm => ({
  ...form,
  of: 'business',
  title: about => Strings[kindFor(about).title],
  entity: about => kindFor(about).entity,
  search: 1,
  buttons: (row, about) =>
    verifying(!!row[flag], action => ({
      send: () =>
        verifyUnverifyMemberBusiness(
          { id: row._id, action, model: kindFor(about).model, businessId: about.id },
          row,
        ),
    })),
})

interface ParishMode {
  title: () => string
  entity: 'user' | 'group' | 'business'
  load: ListForm['load']
  button: (row: ServerRecord, id: string) => RowButton[]
}

const parishQuery = (asked: Parameters<typeof query>[0]) => ({
  ...query(asked),
  parishId: asked.about.id,
  action: 'nearby',
  searchKey: asked.search,
})
/** Marks somebody or something as verified by a parish, and keeps the mark on the device. */
const verifyForParish =
  (model: 'User' | 'Group' | 'Business', row: ServerRecord, parishId: string) =>
  (action: boolean): Omit<RowButton, 'text'> => ({
    send: () =>
      request('verifyUnverifyGroupBusinessForParish', {
        body: { action, id: row._id, model, parishId },
        ok: ({ msg }) => {
          const name = row.groupName ?? row.businessName
          const done = action ? Strings.verified : Strings.unverify
          toast(model === 'User' ? msg : `${Strings.uHave} ${done} ${name}.`)
          markVerified(row._id, action)
        },
      }),
    changes: { verified: action, verifiedUser: action },
  })
const ofParish = (
  title: () => string,
  entity: ParishMode['entity'],
  model: Parameters<typeof verifyForParish>[0],
  load: ListForm['load'],
): ParishMode => ({
  title,
  entity,
  load,
  button: (row, id) => verifying(!!row.verified, verifyForParish(model, row, id)),
})
const businessesOfParish = (businessType: 1 | 2) =>
  own('connectedBusinessByParish', asked => ({ ...parishQuery(asked), businessType }))

/** What the members' administration of a parish is opened for. */
const parishModes: Record<string, ParishMode> = {
  users: {
    ...ofParish(
      () => Strings.Users,
      'user',
      'User',
      own('parishJoinee', asked => ({ ...query(asked), searchKey: asked.search }), 'data', {}),
    ),
    title: () => Strings.veryfiedUser,
  },
  group: ofParish(
    () => Strings.verifiedGroups,
    'group',
    'Group',
    own('connectedGroupsByParish', parishQuery),
  ),
  business: ofParish(() => Strings.verifiedBusinessServices, 'business', 'Business', businessesOfParish(2)),
  company: ofParish(() => Strings.verifiedCompanies, 'business', 'Business', businessesOfParish(1)),
  coadmin: {
    title: () => Strings.InviCoAdmin,
    entity: 'user',
    load: own(
      'userListForInviteParish',
      asked => ({ ...query(asked), action: 'nearby', search: asked.search, isVerified: true }),
      'nearby',
      {},
    ),
    button: ({ _id, coAdmin }, parishId) => [
      coAdmin === 1
        ? { text: Strings.INVITED }
        : coAdmin === 2
          ? { text: Strings.COADMIN }
          : {
              text: Strings.invite.toUpperCase(),
              isMain: true,
              changes: { coAdmin: 1 },
              send: () =>
                request('inviteParishCoAdmin', {
                  body: { action: true, id: _id, parishId },
                  ok: toastMessage,
                }),
            },
    ],
  },
  spritualdirectors: ofParish(
    () => Strings.verifiedSpiritualDirectors,
    'user',
    'User',
    (asked, keep) => spiritualDirectors(asked.about.id, keep),
  ),
}

/** Those of a parish come whole, without a mark of their own: the device remembers it. */
const spiritualDirectors =
  (id: string, keep: (rows: ServerRecord[]) => void): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const marked = await verifiedIds()
    return dispatch(
      request('verifyParishusers', {
        body: { id, action: 'spritualdirectors', isVerified: false, loc: coordinates() },
        latest: true,
        ...silent,
        ok: ({ response }) =>
          keep(response.data.map((row: ServerRecord) => ({ ...row, verified: marked.includes(row._id) }))),
        end: () => keep([]),
      }),
    )
  }
const modeOf = ({ params }: About) => parishModes[params.action] ?? parishModes.group

/** Whom and what a page has verified. */
export const verified = {
  VerifiedGroupMembers: {
    of: 'group',
    title: titleOf,
    entity: about => kindOf(about).entity,
    load: asked => {
      const { endpoint, more } = groupLists[asked.about.params.action] ?? groupLists.users
      return verifyGroupMember(endpoint, {
        ...query(asked),
        groupId: asked.about.id,
        action: 'nearby',
        searchKey: asked.search,
        ...more,
      })
    },
    held: state => state.GroupReducer.verifyMemberList,
    search: 3,
    empty: nothingFor('foundAssociated'),
    buttons: (row, about) =>
      verifying(!!row.verified, action => {
        const { model, name } = kindOf(about)
        return {
          question: question(action, row[name]),
          send: () => verifyUnverifyMember({ id: row._id, action, model, groupId: about.id }, row),
        }
      }),
  },

  VerifyUsers: ofBusiness(
    'verifiedUser',
    {
      load: asked => getVerifyUsers({ ...query(asked), searchKey: asked.search, onlyMember: true }),
      held: state => state.businessSettingReducer.verifyUsers,
      empty: () => Strings.noBusinessFollowers,
    },
    () => kinds.users,
  ),
  VerifyGroups: ofBusiness(
    'verified',
    {
      load: asked => getVerifyGroups({ ...query(asked), searchKey: asked.search }),
      held: state => state.businessSettingReducer.verifyGroups,
      empty: () => Strings.noBusinessConnectedGroups,
    },
    () => kinds.groups,
  ),
  VerifyBusiness: ofBusiness(
    'verified',
    {
      load: asked =>
        getVerifyBusiness({
          ...query(asked),
          searchKey: asked.search,
          businessType: typeOf(asked.about),
        }),
      held: ({ businessSettingReducer }, about) =>
        businessSettingReducer[typeOf(about) === 1 ? 'verifyCompanies' : 'verifyBusiness'],
      empty: () => Strings.noBusinessConnectedBusinesses,
    },
    about => (typeOf(about) === 1 ? kinds.companies : kinds.business),
  ),
  VerifiedMembers: {
    of: 'business',
    title: titleOf,
    entity: about => kindOf(about).entity,
    load: (asked, keep) => {
      const { endpoint, more } = businessLists[asked.about.params.action] ?? businessLists.users
      return own(endpoint, () => ({
        ...query(asked),
        businessId: asked.about.id,
        action: 'nearby',
        searchKey: asked.search,
        ...more,
      }))(asked, keep)
    },
    search: 3,
    empty: nothingFor('foundWithThisBusiness'),
    buttons: (row, about) =>
      verifying(!!(row.verified ?? row.verifiedUser), action => {
        const { model, name } = kindOf(about)
        return {
          question: question(action, row[name]),
          send: () => verifyUnverifyMember({ id: row._id, action, model, businessId: about.id }, row),
          changes: { verified: action },
        }
      }),
  },

  VerifiedParishMemberList: {
    of: 'parish',
    title: about => modeOf(about).title(),
    entity: about => modeOf(about).entity,
    load: (asked, keep) => modeOf(asked.about).load(asked, keep),
    search: 1,
    empty: () => Strings.nodata,
    buttons: (row, about) => modeOf(about).button(row, about.id),
  },
} satisfies Record<string, ListForm>
