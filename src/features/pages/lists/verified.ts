import { coordinates } from '../../../device/position'
import { type Asked, query, type RowButton, rowsFrom, whole } from '../../../lists/listForm'
import { type StringKey, Strings } from '../../../localization/Strings'
import type { ApiKey } from '../../../network/ApiEndpoints'
import { request, silent, toastMessage } from '../../../network/request'
import type { UserRecord } from '../../../records/UserRecord'
import { toast } from '../../../utils/notices'
import {
  getBusinessesToVerify,
  getGroupsToVerify,
  getUsersToVerify,
  verifyUnverifyMemberBusiness,
} from '../BusinessAdminActions'
import { getMembersToVerify, verifyUnverifyMember } from '../GroupMemberActions'
import { toastVerified } from '../toastVerified'
import { type AboutPage, ofPage, type PageListForm } from './ofPage'
import { markVerified, verifiedIds } from './verifiedIds'

/** Whom or what a page verifies. */
interface Kind {
  model: 'User' | 'Group' | 'Business'
  entity: 'user' | 'group' | 'business'
  name: 'name' | 'groupName' | 'businessName'
  title: StringKey
  many: StringKey
  /** What each kind of page lists them from, and what else that is asked with. */
  from: Partial<Record<Verifier, [endpoint: ApiKey, more?: object]>>
}
type Verifier = 'group' | 'business' | 'parish'

const businesses = (businessType: 1 | 2) =>
  ({
    model: 'Business',
    entity: 'business',
    name: 'businessName',
    from: {
      group: ['connectedBusinessByGroup', { businessType }],
      business: ['connectedBusinessByBusiness', { businessType }],
      parish: ['connectedBusinessByParish', { businessType }],
    },
  }) satisfies Partial<Kind>

/** Who verifies what, by the word in the parameters that asks for it. */
const kinds = {
  users: {
    model: 'User',
    entity: 'user',
    name: 'name',
    title: 'veryfiedUser',
    many: 'people',
    from: {
      group: ['groupMemberList', { onlyMember: true, verifyStatus: false }],
      business: ['businessFollowers', { onlyMember: true }],
      parish: ['parishJoinee'],
    },
  },
  groups: {
    model: 'Group',
    entity: 'group',
    name: 'groupName',
    title: 'verifiedGroups',
    many: 'groups',
    from: {
      group: ['connectedGroupsByGroup'],
      business: ['connectedGroupByBusiness'],
      parish: ['connectedGroupsByParish'],
    },
  },
  companies: { ...businesses(1), title: 'verifiedCompanies', many: 'companies' },
  business: { ...businesses(2), title: 'verifiedBusinessServices', many: 'businessServices' },
  spritualdirectors: {
    model: 'User',
    entity: 'user',
    name: 'name',
    title: 'verifiedSpiritualDirectors',
    many: 'people',
    from: { parish: ['verifyParishusers'] },
  },
} satisfies Record<string, Kind>
/** Parishes ask for two of them by other words. */
const parishWords: Record<string, string> = { group: 'groups', company: 'companies' }

const kindOf = (by: Verifier, { params: { action } }: AboutPage): Kind => {
  const word = by === 'parish' ? (parishWords[action] ?? action) : action
  const kind = (kinds as Record<string, Kind>)[word]
  return kind?.from[by] ? kind : kinds[by === 'parish' ? 'groups' : 'users']
}
/** Businesses are listed by type, companies unless the parameters say otherwise. */
const typeOf = ({ params }: AboutPage) => Number(params.type ?? 1)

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

/** Where a group or a business finds what it verifies, and what it asks with. */
const sourceOf = (by: 'group' | 'business', asked: Asked<AboutPage>) => {
  const [endpoint, more] = kindOf(by, asked.about).from[by]!
  const body = {
    ...query(asked),
    [`${by}Id`]: asked.about.id,
    action: 'nearby',
    searchKey: asked.search,
    ...more,
  }
  return { endpoint, body }
}
const nothingFor =
  (by: 'group' | 'business', text: 'foundAssociated' | 'foundWithThisBusiness') => (about: AboutPage) =>
    `${Strings.No} ${Strings[kindOf(by, about).many].toLowerCase()} ${Strings[text]}`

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

/** What the members' administration of a parish is opened for. */
type ParishMode = Required<Pick<PageListForm<Candidate>, 'title' | 'entityOf' | 'load' | 'buttons'>>

/** The rows come without a mark of their own: the device remembers it. */
const spiritualDirectors: Load = whole((asked, keep) => async dispatch => {
  const marked = await verifiedIds()
  return dispatch(
    request('verifyParishusers', {
      body: { id: asked.about.id, action: 'spritualdirectors', isVerified: false, loc: coordinates() },
      latest: true,
      ...silent,
      ok: ({ response }) =>
        keep(response.data.map((row: Candidate) => ({ ...row, verified: marked.includes(row._id) }))),
      end: () => keep([]),
    }),
  )
})
const verifiedByParish: ParishMode = {
  title: about => Strings[kindOf('parish', about).title],
  entityOf: about => kindOf('parish', about).entity,
  load: (asked, keep) => {
    const kind = kindOf('parish', asked.about)
    const [endpoint, more] = kind.from.parish!
    if (kind === kinds.spritualdirectors) return spiritualDirectors(asked, keep)
    const connected = kind.entity !== 'user' && { parishId: asked.about.id, action: 'nearby' }
    return rowsFrom<Candidate, AboutPage>(endpoint, () => ({
      ...query(asked),
      ...connected,
      searchKey: asked.search,
      ...more,
    }))(asked, keep)
  },
  buttons: (row, about) =>
    verifying(!!row.verified, action => {
      const { model } = kindOf('parish', about)
      return {
        send: () =>
          request('verifyUnverifyGroupBusinessForParish', {
            body: { action, id: row._id, model, parishId: about.id },
            ok: ({ msg }) => {
              if (model === 'User') toast(msg)
              else toastVerified(row, action)
              markVerified(row._id, action)
            },
          }),
        changes: { verified: action, verifiedUser: action },
      }
    }),
}
const coAdminsOfParish: ParishMode = {
  title: () => Strings.InviCoAdmin,
  entityOf: () => 'user',
  load: rowsFrom(
    'userListForInviteParish',
    asked => ({ ...query(asked), action: 'nearby', search: asked.search, isVerified: true }),
    'nearby',
  ),
  buttons: ({ _id, coAdmin }, { id: parishId }) => [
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
}
const modeOf = ({ params }: AboutPage) => (params.action === 'coadmin' ? coAdminsOfParish : verifiedByParish)

/** Whom and what a page has verified. */
export const verified = {
  VerifiedGroupMembers: {
    of: ofPage('group'),
    title: about => Strings[kindOf('group', about).title],
    entityOf: about => kindOf('group', about).entity,
    load: asked => {
      const { endpoint, body } = sourceOf('group', asked)
      return getMembersToVerify(endpoint, body)
    },
    held: state => state.GroupReducer.verifyMemberList,
    search: 3,
    empty: nothingFor('group', 'foundAssociated'),
    buttons: (row, about) =>
      verifying(!!row.verified, action => {
        const { model, name } = kindOf('group', about)
        return {
          question: question(action, row[name] ?? ''),
          send: () => verifyUnverifyMember({ id: row._id, action, model, groupId: about.id }, row),
        }
      }),
  },

  VerifyUsers: ofBusiness(
    'verifiedUser',
    {
      load: asked => getUsersToVerify({ ...query(asked), searchKey: asked.search, onlyMember: true }),
      held: state => state.businessSettingReducer.verifyUsers,
      empty: () => Strings.noBusinessFollowers,
    },
    () => kinds.users,
  ),
  VerifyGroups: ofBusiness(
    'verified',
    {
      load: asked => getGroupsToVerify({ ...query(asked), searchKey: asked.search }),
      held: state => state.businessSettingReducer.verifyGroups,
      empty: () => Strings.noBusinessConnectedGroups,
    },
    () => kinds.groups,
  ),
  VerifyBusiness: ofBusiness(
    'verified',
    {
      load: asked =>
        getBusinessesToVerify({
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
    title: about => Strings[kindOf('business', about).title],
    entityOf: about => kindOf('business', about).entity,
    load: (asked, keep) => {
      const { endpoint, body } = sourceOf('business', asked)
      return rowsFrom<Candidate, AboutPage>(endpoint, () => body)(asked, keep)
    },
    search: 3,
    empty: nothingFor('business', 'foundWithThisBusiness'),
    buttons: (row, about) =>
      verifying(!!(row.verified ?? row.verifiedUser), action => {
        const { model, name } = kindOf('business', about)
        return {
          question: question(action, row[name] ?? ''),
          send: () => verifyUnverifyMember({ id: row._id, action, model, businessId: about.id }, row),
          changes: { verified: action },
        }
      }),
  },

  VerifiedParishMemberList: {
    of: ofPage('parish'),
    title: about => modeOf(about).title(about),
    entityOf: about => modeOf(about).entityOf(about),
    load: (asked, keep) => modeOf(asked.about).load(asked, keep),
    search: 1,
    empty: () => Strings.nodata,
    buttons: (row, about) => modeOf(about).buttons(row, about),
  },
} satisfies Record<string, PageListForm<Candidate>>
