import { request } from '../../../network/request'
import { type AppDispatch, type AppThunk, put } from '../../../store/actions'
import { ObservableStores } from '../../../store/ObservableStores'
import { AppEventBus } from '../../../utils/AppEventBus'

/** The server's numbers for the reasons of a report. */
export const ReportReasonCodes = { inappropriate: 1, spam: 2, other: 3, fakeNews: 4 } as const

/** What can be reported: something that a member wrote, a page, or a member. */
export type Reported = 'postData' | 'comment' | 'prayer' | 'User' | 'Group' | 'Business' | 'Parish' | 'Event'

/** As much of it as a report needs. */
export interface ReportedRecord {
  _id: string
  /** Who wrote it, and their name. */
  userId?: string
  name?: string
  /** What a comment stands under. */
  commentPostId?: string
}

export interface ReportReason {
  type: (typeof ReportReasonCodes)[keyof typeof ReportReasonCodes]
  /** A fixed English word, or the user's own text. */
  reason: string
}

export interface ReportOptions {
  reportType: Reported
  /** The screen that reports. With the kind it tells what follows. */
  reportFrom?: string
  /** The screen from which a reported page was opened. */
  prevPageName?: string
  /** Sends the report to the administrators of the page as well. */
  isReportToAdmin?: boolean
}

declare module '../../../utils/AppEventBus' {
  interface AppEvents {
    /** Lists of pages that are out of date, with the id of the page that is to go. */
    reloadDiscoverGroup: string | undefined
    reloadGroupList: string | undefined
    reloadDiscoverBusiness: string | undefined
    reloadBusinessList: string | undefined
    reloadDiscoverEvent: string | undefined
    reloadEventList: string | undefined
  }
}

const reloadFeed = () => AppEventBus.emit('reloadFeed')
const without = <Row extends { _id: string }>(rows: Row[], { _id }: ReportedRecord) =>
  rows.filter(row => row._id !== _id)

const dropPrayer = (prayer: ReportedRecord) => {
  const { guidenceDetailStore: store } = ObservableStores
  store.savePrayerList(without(store.prayerList, prayer))
}
const dropComment = (comment: ReportedRecord, dispatch: AppDispatch) => {
  const { commentListStore: store } = ObservableStores
  store.setCommentListData(without(store.commentListData, comment))
  const { _id: id, commentPostId = '' } = comment
  dispatch(put('COMMENT_DELETE', { id, commentPostId, postId: commentPostId }))
}

/** What follows the report of something that a member wrote, by its kind and the screen. */
const afterContent: Partial<Record<string, (item: ReportedRecord, dispatch: AppDispatch) => void>> = {
  'postData newsPage': reloadFeed,
  'postData parishNewsPage': reloadFeed,
  'prayer prayerPage': dropPrayer,
  'comment commentPage'(comment, dispatch) {
    reloadFeed()
    dropComment(comment, dispatch)
  },
  'comment newscommentPagePage': dropComment,
}

type Page = 'Group' | 'Business' | 'Event'
type ListEvent =
  | `reloadDiscover${Page}`
  | `reload${Page}List`
  | 'reloadMygroup'
  | 'reloadSavedBusiness'
  | 'reloadDiscoverUser'
  | 'reloadUserList'

/** The lists that load again after a page was reported, by where it was opened from. */
const afterPage: { [Kind in Reported]?: Record<'discover' | 'other', ListEvent[]> } = {
  Group: {
    discover: ['reloadDiscoverGroup', 'reloadMygroup'],
    other: ['reloadDiscoverGroup', 'reloadGroupList', 'reloadMygroup'],
  },
  Business: {
    discover: ['reloadDiscoverBusiness'],
    other: ['reloadDiscoverBusiness', 'reloadBusinessList', 'reloadSavedBusiness'],
  },
  Parish: { discover: [], other: [] },
  User: {
    discover: ['reloadDiscoverUser', 'reloadUserList'],
    other: ['reloadDiscoverUser', 'reloadUserList'],
  },
  Event: { discover: ['reloadDiscoverEvent'], other: ['reloadDiscoverEvent', 'reloadEventList'] },
}

/** Tells the lists that hold what was reported. */
const afterReport =
  ({ reportType, reportFrom, prevPageName }: ReportOptions, item: ReportedRecord): AppThunk =>
  dispatch => {
    const lists = afterPage[reportType]
    for (const event of lists?.[prevPageName === `discover${reportType}` ? 'discover' : 'other'] ?? [])
      AppEventBus.emit(event, item._id)
    afterContent[`${reportType} ${reportFrom}`]?.(item, dispatch)
  }

/** Reports a record to the server, from whichever screen. */
export const sendReport = (options: ReportOptions, item: ReportedRecord, reason: ReportReason) => {
  const { reportType, isReportToAdmin = false } = options
  const { _id, userId } = item
  // The server has one word for members and parishes.
  const about = ['User', 'Parish'].includes(reportType)
    ? { reportTitle: 'User', isReportToAdmin }
    : { reportTitle: reportType }
  const [endpoint, body] =
    reportType in afterPage
      ? (['reportUser', { id: _id, ...reason, ...about }] as const)
      : (['reportComment', { id: userId, reportedId: _id, ...reason, reportType, isReportToAdmin }] as const)
  return request(endpoint, { loader: 'none', body, once: true, ok: () => afterReport(options, item) })
}
