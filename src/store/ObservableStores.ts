import { extendObservable } from 'mobx'
import type { BusinessRecord } from '../records/BusinessRecord'
import type { CommentRecord } from '../records/CommentRecord'
import type { EventRecord } from '../records/EventRecord'
import type { GroupRecord } from '../records/GroupRecord'
import type { PageCategory } from '../records/PageRecord'
import type { ParishRecord } from '../records/ParishRecord'
import type { PostRecord } from '../records/PostRecord'
import type { UserRecord } from '../records/UserRecord'
import { userStore } from '../session/userStore'
import { makeStore } from './makeStore'

/** Rows that no screen reads. */
const none: object[] = []
/** Called after the open page was deleted. */
const func = () => {}

const groupDetail = makeStore(
  { groupDetailData: {} as Partial<GroupRecord>, groupMemberList: [] as UserRecord[], func },
  {
    setters: { setGroupData: 'groupDetailData', setGroupMember: 'groupMemberList', setfunc: 'func' },
    reset: 'resetStore',
  },
)

const businessDetail = makeStore(
  {
    businessDetailData: {} as Partial<BusinessRecord>,
    userreviewListData: none,
    /** The user's own. */
    myReview: undefined as { _id?: string; rating?: number; description?: string } | undefined,
    saveBusinessList: [] as Partial<BusinessRecord>[],
    func,
  },
  {
    setters: {
      setBusinessData: 'businessDetailData',
      setReviewList: 'userreviewListData',
      setSaveBusinessList: 'saveBusinessList',
      setfunc: 'func',
    },
    appenders: { concatReviewListData: 'userreviewListData' },
    reset: 'resetStore',
  },
)

const eventDetail = makeStore(
  { eventDetailData: {} as Partial<EventRecord>, eventListData: [] as EventRecord[] },
  { setters: { setEventData: 'eventDetailData', saveEventList: 'eventListData' }, reset: 'resetStore' },
)

const newsList = makeStore(
  { newsListData: none, parishListData: [] as ParishRecord[] },
  {
    setters: { setNewsData: 'newsListData', setParishData: 'parishListData' },
    appenders: { concatData: 'newsListData', concatParishData: 'parishListData' },
    reset: 'reset',
  },
)

/** The records that screens hand to each other: the page on screen, and a few lists. */
export const ObservableStores = {
  userStore,
  categoryStore: makeStore(
    { category: {} as PageCategory },
    { setters: { categoryData: 'category' }, reset: 'resetStore' },
  ),
  groupDetailStore: extendObservable(groupDetail, {
    get getGroupMember() {
      return groupDetail.groupMemberList.slice(0, 3)
    },
  }),
  postListStore: makeStore(
    { postListData: [] as PostRecord[] },
    {
      setters: { setPostList: 'postListData' },
      appenders: { concatData: 'postListData' },
      reset: 'resetStore',
    },
  ),
  commentListStore: makeStore(
    { commentListData: [] as CommentRecord[] },
    { setters: { setCommentListData: 'commentListData' }, reset: 'resetStore' },
  ),
  businessDetailStore: extendObservable(businessDetail, {
    updateSaveBusinessList(business: Partial<BusinessRecord>) {
      businessDetail.saveBusinessList = [business, ...businessDetail.saveBusinessList]
    },
    removeSaveBusinessList({ businessId }: Pick<BusinessRecord, 'businessId'>) {
      businessDetail.saveBusinessList = businessDetail.saveBusinessList.filter(
        saved => saved.businessId !== businessId,
      )
    },
  }),
  eventDetailStore: extendObservable(eventDetail, {
    updateEventList(event: EventRecord) {
      eventDetail.eventListData = eventDetail.eventListData.map(held =>
        held._id === event._id ? event : held,
      )
    },
  }),
  newsListStore: extendObservable(newsList, {
    get getNewsListData() {
      return newsList.newsListData
    },
    get getParishListData() {
      return newsList.parishListData
    },
  }),
  guidenceDetailStore: makeStore(
    { prayerList: [] as { _id: string }[] },
    { setters: { savePrayerList: 'prayerList' }, reset: 'resetStore' },
  ),
  searchStore: makeStore({ searchKey: '' }, { setters: { setSearchKey: 'searchKey' }, reset: 'resetStore' }),
  resourceMenuStore: makeStore(
    { recomendedResourceMenu: none, mostPopularMenu: none },
    {
      setters: {
        setRecomendedResourceMenu: 'recomendedResourceMenu',
        setmostPopularMenu: 'mostPopularMenu',
      },
      reset: 'resetStore',
    },
  ),
  parishStore: {} as { isParishLogin?: boolean },
}
