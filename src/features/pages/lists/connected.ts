import { type About, type Asked, type ListForm, own, query } from '../../../lists/listForm'
import { Strings } from '../../../localization/Strings'
import { openEntity } from '../../../navigation/openEntity'
import { isPageKind, type PageKind, pageKinds } from '../../../records/pageKinds'
import { AppStore } from '../../../store/AppStore'
import type { ServerRecord } from '../../../types'
import { getEndorsements, getMiles } from '../../../utils/texts'
import { getConnectedBusiness, getConnectedGroups, getGroupMember, groupSelection } from '../GroupActions'
import { getParishConnectedBusiness, getParishConnectedGroups } from '../ParishActions'

/** Whether a page shows only those whom it has verified. */
const isVerifiedOnly = ({ page }: About) => page?.displayType === 2
const onlyVerified = (asked: Asked) => (isVerifiedOnly(asked.about) ? { verifyStatus: true } : {})
const typeOf = ({ params }: About): number => params.businessType ?? 1

const parishQuery = ({ about }: Asked) => {
  const { id, coordinates } = query({ about, skip: 0, limit: 0, search: '' })
  return { id, coordinates, verifyStatus: !about.page?.displayOption }
}
/** The account of a parish looks only. */
const isParishAccount = () => AppStore().store.getState().parishReducer.isParishLogin
const unlessParish = (open: (row: ServerRecord) => void) => (row: ServerRecord) => {
  if (!isParishAccount()) open(row)
}
/** What a parish's list tells of a page: only what there is to tell. */
const figures = (row: ServerRecord) =>
  [row.distance && getMiles(row, 2), row.endorsedCount && getEndorsements(row)].filter(Boolean).join(' · ')

const postedOn = ({ params }: About): PageKind => (isPageKind(params.model) ? params.model : 'group')

/** Who and what belongs to a parish, a group or a business. */
export const connected = {
  People: {
    of: 'parish',
    title: () => Strings.people,
    entity: 'user',
    isWhole: true,
    load: own(
      'parishJoinee',
      asked => ({ ...parishQuery(asked), skip: 0, limit: 10, action: 'nearby' }),
      'data',
      {},
    ),
    search: ['name'],
    empty: () => Strings.nodata,
  },
  ParishGroups: {
    of: 'parish',
    title: () => Strings.groups,
    entity: 'group',
    isWhole: true,
    load: asked => getParishConnectedGroups(parishQuery(asked)),
    held: state => state.parishReducer.groupsConnected,
    search: ['groupName'],
    empty: () => Strings.NoGroupsAssociatedParish,
    details: figures,
    open: unlessParish(({ _id, groupName }) =>
      AppStore().store.dispatch(groupSelection({ group_id: _id, group_name: groupName })),
    ),
  },
  ParishBusinessList: {
    of: 'parish',
    title: ({ params }) => params.title ?? '',
    entity: 'business',
    isWhole: true,
    load: asked => getParishConnectedBusiness({ ...parishQuery(asked), businessType: typeOf(asked.about) }),
    held: ({ parishReducer }, about) =>
      typeOf(about) === 2 ? parishReducer.businessConnected : parishReducer.companiesConnected,
    search: ['businessName'],
    empty: () => Strings.NoBusinessFoundAssociatedThisParish,
    details: figures,
    open: unlessParish(business => openEntity('business', business)),
  },

  GroupMembers: {
    of: 'group',
    title: () => Strings.people,
    entity: 'user',
    load: asked =>
      getGroupMember({ ...query(asked), onlyMember: false, verifyStatus: isVerifiedOnly(asked.about) }),
    held: state => state.GroupReducer.initData,
    search: ['name'],
    empty: () => Strings.thisGroupNoMemberYet,
  },
  GroupBusiness: {
    of: 'group',
    title: ({ params }) => params.title ?? '',
    entity: 'business',
    load: asked =>
      getConnectedBusiness({ ...query(asked), ...onlyVerified(asked), businessType: typeOf(asked.about) }),
    held: ({ GroupReducer }, about) =>
      typeOf(about) === 1 ? GroupReducer.companiesConnected : GroupReducer.businessConnected,
    search: ['businessName'],
    empty: () => Strings.NoBusinessFoundWithThisGroup,
  },
  GroupConnection: {
    of: 'group',
    title: () => Strings.groups,
    entity: 'group',
    load: asked => getConnectedGroups({ ...query(asked), ...onlyVerified(asked) }),
    held: state => state.GroupReducer.groupsConnected,
    search: ['groupName', 'location', 'groupDescription'],
    empty: () => Strings.noGroupFoundWithThisGroup,
    open: null,
  },

  BusinessMembers: {
    of: 'business',
    title: () => Strings.people,
    entity: 'user',
    load: own('businessMemberList', asked => ({
      ...query(asked),
      searchKey: asked.search,
      verifyStatus: isVerifiedOnly(asked.about),
    })),
    search: 4,
    empty: () => Strings.issuNotFOllowYes,
  },
  BusinessGroups: {
    of: 'business',
    title: () => Strings.groups,
    entity: 'group',
    load: own('connectedGroupByBusiness', asked => ({ ...query(asked), ...onlyVerified(asked) })),
    search: ['groupName'],
    empty: () => Strings.NoGroupFoundAssociatebusiness,
  },
  ConnectedBusinessList: {
    of: 'business',
    title: ({ params }) => params.title ?? '',
    entity: 'business',
    load: own('connectedBusinessByBusiness', asked => ({
      ...query(asked),
      ...onlyVerified(asked),
      businessType: typeOf(asked.about),
    })),
    search: ['businessName'],
    empty: () => Strings.noBusinessAsociate,
  },
  GroupDetailPeople: {
    of: 'event',
    title: () => Strings.othersGoing,
    entity: 'user',
    isWhole: true,
    load: own('eventGoingUserList', ({ about }) => ({ skip: 0, limit: 100, id: about.id })),
    empty: () => Strings.noPeopleAsoThisEvent,
  },
  /** The pages that one post was written to. */
  MultiFeedPostTargets: {
    title: about => Strings[pageKinds[postedOn(about)].texts.several].toUpperCase(),
    entity: postedOn,
    isWhole: true,
    load: own('getPostedOnObjects', ({ about }) => ({ id: about.params.postId })),
    empty: () => Strings.nodata,
  },
} satisfies Record<string, ListForm>
