import { request } from '../../network/request'
import type { ServerRecord } from '../../types'

/** The server's numbers for the reasons of a report. */
export const ReportReasonCodes = { inappropriate: 1, spam: 2, other: 3, fakeNews: 4 } as const

/** What can be reported: something that a member wrote, or a page. */
export type Reported = 'postData' | 'comment' | 'prayer' | 'Group' | 'Business' | 'Event'

export interface ReportReason {
  type: (typeof ReportReasonCodes)[keyof typeof ReportReasonCodes]
  /** A fixed English word, or the user's own text. */
  reason: string
}

const isPage = (kind: Reported) => kind === 'Group' || kind === 'Business' || kind === 'Event'

/** Reports a record to the server. `toAdmin` sends it to the administrators of its page as well. */
export const sendReport = (
  kind: Reported,
  { _id, userId }: ServerRecord,
  reason: ReportReason,
  toAdmin = false,
) =>
  isPage(kind)
    ? request('reportUser', { loader: 'none', body: { id: _id, ...reason, reportTitle: kind } })
    : request('reportComment', {
        loader: 'none',
        body: { id: userId, reportedId: _id, ...reason, reportType: kind, isReportToAdmin: toAdmin },
      })
