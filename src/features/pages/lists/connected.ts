import { coordinates } from '../../../device/position'
import { type Asked, type ListForm, query, rowsFrom } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import type { BusinessRecord } from '../../../records/BusinessRecord'
import type { GroupRecord } from '../../../records/GroupRecord'
import type { PageFields } from '../../../records/PageRecord'
import type { ParishRecord } from '../../../records/ParishRecord'
import { isPageKind, type PageKind, pageKinds } from '../../../records/pageKinds'
import type { UserRecord } from '../../../records/UserRecord'
import { isParishAccount } from '../../../session/isParishAccount'
import { AppStore } from '../../../store/AppStore'
import { fullName } from '../../../utils/people'
import { getEndorsements, getMiles } from '../../../utils/texts'
import { groupSelection } from '../GroupFeedActions'
import { getConnectedBusiness, getConnectedGroups, getGroupMember } from '../GroupMemberActions'
import { getParishConnectedBusiness, getParishConnectedGroups } from '../ParishActions'
import { type AboutPage, ofPage, type PageListForm } from './ofPage'

/** Whether a page shows only those whom it has verified. */
const isVerifiedOnly = ({ page }: AboutPage) => page?.displayType === 2
const onlyVerified = (asked: Asked<AboutPage>) => (isVerifiedOnly(asked.about) ? { verifyStatus: true } : {})
const typeOf = ({ params }: AboutPage): number => params.businessType ?? 1

const parishQuery = ({ about: { id, page } }: Asked<AboutPage>) => ({
  id,
  coordinates: coordinates(),
  verifyStatus: !(page as ParishRecord | null)?.displayOption,
})
/** What a parish's list tells of a page: only what there is to tell. */
const figures = (row: PageFields) =>
  [row.distance && getMiles(row), row.endorsedCount && getEndorsements(row)].filter(Boolean).join(' · ')

/** What the list of the pages of one post is opened with. */
interface PostPages {
  postId?: string
  model?: string
}
const postedOn = ({ model }: PostPages): PageKind => (isPageKind(model) ? model : 'group')

/** Who and what belongs to a parish, a group or a business. */
export const connected = {
  People: {
    of: ofPage('parish'),
    title: () => Strings.people,
    isWhole: true,
    load: rowsFrom('parishJoinee', asked => ({
      ...parishQuery(asked),
      skip: 0,
      limit: 10,
      action: 'nearby',
    })),
    searchIn: person => [fullName(person)],
    empty: () => Strings.nodata,
  } satisfies PageListForm<UserRecord>,
  ParishGroups: {
    of: ofPage('parish'),
    title: () => Strings.groups,
    entity: 'group',
    isWhole: true,
    load: asked => getParishConnectedGroups(parishQuery(asked)),
    held: state => state.parishReducer.groupsConnected,
    searchIn: ({ groupName }) => [groupName],
    empty: () => Strings.NoGroupsAssociatedParish,
    details: figures,
    open({ _id, groupName }) {
      if (!isParishAccount())
        AppStore().store.dispatch(groupSelection({ group_id: _id, group_name: groupName }))
    },
  } satisfies PageListForm<GroupRecord>,
  ParishBusinessList: {
    of: ofPage('parish'),
    title: ({ params }) => params.title ?? '',
    entity: 'business',
    isWhole: true,
    load: asked => getParishConnectedBusiness({ ...parishQuery(asked), businessType: typeOf(asked.about) }),
    held: ({ parishReducer }, about) =>
      typeOf(about) === 2 ? parishReducer.businessConnected : parishReducer.companiesConnected,
    searchIn: ({ businessName }) => [businessName],
    empty: () => Strings.NoBusinessFoundAssociatedThisParish,
    details: figures,
    open(business) {
      if (!isParishAccount()) openEntity('business', business)
    },
  } satisfies PageListForm<BusinessRecord>,

  GroupMembers: {
    of: ofPage('group'),
    title: () => Strings.people,
    load: asked =>
      getGroupMember({ ...query(asked), onlyMember: false, verifyStatus: isVerifiedOnly(asked.about) }),
    held: state => state.GroupReducer.initData,
    searchIn: person => [fullName(person)],
    empty: () => Strings.thisGroupNoMemberYet,
  } satisfies PageListForm<UserRecord>,
  GroupBusiness: {
    of: ofPage('group'),
    title: ({ params }) => params.title ?? '',
    entity: 'business',
    load: asked =>
      getConnectedBusiness({ ...query(asked), ...onlyVerified(asked), businessType: typeOf(asked.about) }),
    held: ({ GroupReducer }, about) =>
      typeOf(about) === 1 ? GroupReducer.companiesConnected : GroupReducer.businessConnected,
    searchIn: ({ businessName }) => [businessName],
    empty: () => Strings.NoBusinessFoundWithThisGroup,
  } satisfies PageListForm<BusinessRecord>,
  GroupConnection: {
    of: ofPage('group'),
    title: () => Strings.groups,
    entity: 'group',
    load: asked => getConnectedGroups({ ...query(asked), ...onlyVerified(asked) }),
    held: state => state.GroupReducer.groupsConnected,
    searchIn: ({ groupName, location, groupDescription }) => [groupName, location, groupDescription],
    empty: () => Strings.noGroupFoundWithThisGroup,
    isClosed: true,
  } satisfies PageListForm<GroupRecord>,

  BusinessMembers: {
    of: ofPage('business'),
    title: () => Strings.people,
    load: rowsFrom(
      'businessMemberList',
      asked => ({
        ...query(asked),
        searchKey: asked.search,
        verifyStatus: isVerifiedOnly(asked.about),
      }),
      'data',
      { endsWithRows: true },
    ),
    search: 4,
    empty: () => Strings.issuNotFOllowYes,
  } satisfies PageListForm<UserRecord>,
  BusinessGroups: {
    of: ofPage('business'),
    title: () => Strings.groups,
    entity: 'group',
    load: rowsFrom('connectedGroupByBusiness', asked => ({ ...query(asked), ...onlyVerified(asked) })),
    searchIn: ({ groupName }) => [groupName],
    empty: () => Strings.NoGroupFoundAssociatebusiness,
  } satisfies PageListForm<GroupRecord>,
  ConnectedBusinessList: {
    of: ofPage('business'),
    title: ({ params }) => params.title ?? '',
    entity: 'business',
    load: rowsFrom('connectedBusinessByBusiness', asked => ({
      ...query(asked),
      ...onlyVerified(asked),
      businessType: typeOf(asked.about),
    })),
    searchIn: ({ businessName }) => [businessName],
    empty: () => Strings.noBusinessAsociate,
  } satisfies PageListForm<BusinessRecord>,
  GroupDetailPeople: {
    of: ofPage('event'),
    title: () => Strings.othersGoing,
    isWhole: true,
    load: rowsFrom('eventGoingUserList', ({ about }) => ({ skip: 0, limit: 100, id: about.id })),
    empty: () => Strings.noPeopleAsoThisEvent,
  } satisfies PageListForm<UserRecord>,
  /** The pages that one post was written to. */
  MultiFeedPostTargets: {
    title: about => Strings[pageKinds[postedOn(about)].texts.several].toUpperCase(),
    entityOf: postedOn,
    isWhole: true,
    load: rowsFrom('getPostedOnObjects', ({ about }) => ({ id: about.postId })),
    empty: () => Strings.nodata,
  } satisfies ListForm<PageFields, PostPages>,
}
