import { coordinates } from '../../../device/position'
import { type Asked, query, type RowButton, rowsFrom } from '../../../lists/listForm'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { type Answer, request, silent, toastMessage } from '../../../network/request'
import type { UserRecord } from '../../../records/UserRecord'
import type { AppThunk } from '../../../store/actions'
import { toast } from '../../../utils/notices'
import {
  getVerifyBusiness,
  getVerifyGroups,
  getVerifyUsers,
  verifyUnverifyMemberBusiness,
} from '../BusinessAdminActions'
import { verifyGroupMember, verifyUnverifyMember } from '../GroupMemberActions'
import { toastVerified } from '../toastVerified'
import { type AboutPage, ofPage, type PageListForm } from './ofPage'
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
  name: 'name' | 'groupName' | 'businessName'
  title: StringKey
  many: StringKey
}
const kindOf = ({ params }: AboutPage): Kind => (kinds as Record<string, Kind>)[params.action] ?? kinds.users
/** Businesses are listed by type, companies unless the parameters say otherwise. */
const typeOf = ({ params }: AboutPage) => Number(params.type ?? 1)

const titleOf = (about: AboutPage) => Strings[kindOf(about).title]

/** Somebody or a page, and whether the page whose list it is has verified it. */
interface Candidate extends Pick<UserRecord, '_id' | 'name' | 'verified' | 'verifiedUser'> {
  groupName?: string
  businessName?: string
  /** 1 invited to help run the page, 2 does so. */
  coAdmin?: number
}
type Load = PageListForm<Candidate>['load']

/** The button of a row that the page has verified, or has not. */
const verifying = (
  isVerified: boolean,
  more: (action: boolean) => Omit<RowButton<Candidate>, 'text' | 'isMain'>,
): RowButton<Candidate>[] => [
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
const nothingFor = (text: 'foundAssociated' | 'foundWithThisBusiness') => (about: AboutPage) =>
  `${Strings.No} ${Strings[kindOf(about).many].toLowerCase()} ${Strings[text]}`

/** The lists of a business by kind, whose rows the store keeps. */
const ofBusiness = (
  flag: 'verified' | 'verifiedUser',
  form: Pick<PageListForm<Candidate>, 'load' | 'held' | 'empty'>,
  kindFor: (about: AboutPage) => Kind,
): PageListForm<Candidate> => ({
  ...form,
  of: ofPage('business'),
  title: about => Strings[kindFor(about).title],
  entityOf: about => kindFor(about).entity,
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
  load: Load
  button: (row: Candidate, id: string) => RowButton<Candidate>[]
}

const parishQuery = (asked: Asked<AboutPage>) => ({
  ...query(asked),
  parishId: asked.about.id,
  action: 'nearby',
  searchKey: asked.search,
})
/** Marks somebody or something as verified by a parish, and keeps the mark on the device. */
const verifyForParish =
  (model: 'User' | 'Group' | 'Business', row: Candidate, parishId: string) =>
  (action: boolean): Omit<RowButton<Candidate>, 'text'> => ({
    send: () =>
      request('verifyUnverifyGroupBusinessForParish', {
        body: { action, id: row._id, model, parishId },
        ok: ({ msg }) => {
          if (model === 'User') toast(msg)
          else toastVerified(row, action)
          markVerified(row._id, action)
        },
      }),
    changes: { verified: action, verifiedUser: action },
  })
const ofParish = (
  title: () => string,
  entity: ParishMode['entity'],
  model: Parameters<typeof verifyForParish>[0],
  load: Load,
): ParishMode => ({
  title,
  entity,
  load,
  button: (row, id) => verifying(!!row.verified, verifyForParish(model, row, id)),
})
const businessesOfParish = (businessType: 1 | 2) =>
  rowsFrom<Candidate, AboutPage>('connectedBusinessByParish', asked => ({
    ...parishQuery(asked),
    businessType,
  }))

/** What the members' administration of a parish is opened for. */
const parishModes: Record<string, ParishMode> = {
  users: {
    ...ofParish(
      () => Strings.Users,
      'user',
      'User',
      rowsFrom('parishJoinee', asked => ({ ...query(asked), searchKey: asked.search })),
    ),
    title: () => Strings.veryfiedUser,
  },
  group: ofParish(
    () => Strings.verifiedGroups,
    'group',
    'Group',
    rowsFrom('connectedGroupsByParish', parishQuery),
  ),
  business: ofParish(() => Strings.verifiedBusinessServices, 'business', 'Business', businessesOfParish(2)),
  company: ofParish(() => Strings.verifiedCompanies, 'business', 'Business', businessesOfParish(1)),
  coadmin: {
    title: () => Strings.InviCoAdmin,
    entity: 'user',
    load: rowsFrom(
      'userListForInviteParish',
      asked => ({ ...query(asked), action: 'nearby', search: asked.search, isVerified: true }),
      'nearby',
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
  (id: string, keep: (rows: Candidate[]) => void): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const marked = await verifiedIds()
    return dispatch(
      request('verifyParishusers', {
        body: { id, action: 'spritualdirectors', isVerified: false, loc: coordinates() },
        latest: true,
        ...silent,
        ok: ({ response }) =>
          keep(response.data.map((row: Candidate) => ({ ...row, verified: marked.includes(row._id) }))),
        end: () => keep([]),
      }),
    )
  }
const modeOf = ({ params }: AboutPage) => parishModes[params.action] ?? parishModes.group

/** Whom and what a page has verified. */
export const verified = {
  VerifiedGroupMembers: {
    of: ofPage('group'),
    title: titleOf,
    entityOf: about => kindOf(about).entity,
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
          question: question(action, row[name] ?? ''),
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
    of: ofPage('business'),
    title: titleOf,
    entityOf: about => kindOf(about).entity,
    load: (asked, keep) => {
      const { endpoint, more } = businessLists[asked.about.params.action] ?? businessLists.users
      return rowsFrom<Candidate, AboutPage>(endpoint, () => ({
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
          question: question(action, row[name] ?? ''),
          send: () => verifyUnverifyMember({ id: row._id, action, model, businessId: about.id }, row),
          changes: { verified: action },
        }
      }),
  },

  VerifiedParishMemberList: {
    of: ofPage('parish'),
    title: about => modeOf(about).title(),
    entityOf: about => modeOf(about).entity,
    load: (asked, keep) => modeOf(asked.about).load(asked, keep),
    search: 1,
    empty: () => Strings.nodata,
    buttons: (row, about) => modeOf(about).button(row, about.id),
  },
} satisfies Record<string, PageListForm<Candidate>>
