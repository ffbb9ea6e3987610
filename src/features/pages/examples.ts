import { AppStore } from '../../store/AppStore'
import { ObservableStores } from '../../store/ObservableStores'
import { type Examples, examplePage, examplePages } from '../dev/examples'
import { groupCategorySelect } from './GroupDiscoveryActions'

const { group, business, parish, event } = examplePages
const ofParish = async () => ({ id: parish, parishData: await examplePage('parish') })

export const examples: Examples = {
  AddSponsor: { sponsorForId: event, sponsorPage: 'Event', mysponsor: [] },
  AddSub_Group: { groupId: group },
  BusinessDetail: { businessId: business },
  BusinessReviewPost: { businessId: business },
  Categories: { openFor: 'browse' },
  CategoryBusiness: () => {
    ObservableStores.categoryStore.categoryData({ category_name: 'Food', category_slug: 'food' })
    return { businessType: 1 }
  },
  CategoryGroups: () => {
    AppStore().store.dispatch(groupCategorySelect({ category_name: 'Service', category_slug: 'service' }))
    return {}
  },
  EditGroup: async () => ({ isEditGroup: true, groupData: await examplePage('group') }),
  EditParish: ofParish,
  EventDetailsInfo: { eventId: event },
  EventsMain: { eventFor: 'group', eventForId: group },
  GroupDetailPeople: { id: event },
  GroupEventDetails: { eventId: event },
  GroupModule: { groupId: group },
  InvitationList: { eventId: event },
  LinkGroup: { groupId: group },
  ManageRoles: { id: group },
  ManageRolesBusiness: { id: business },
  ManageRolesParish: ofParish,
  MultiFeedPostTargets: { postId: 'post-soup-thanks', model: 'group' },
  NewsPostTargets: { kind: 'group', ticked: [], onChange() {} },
  VerifiedGroupMembers: { id: group, action: 'users' },
  VerifiedParishMemberList: async () => ({ ...(await ofParish()), action: 'users' }),
  VerifyUsers: { id: business },
}
