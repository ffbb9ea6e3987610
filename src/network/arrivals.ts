import type { ServerReply } from '../types'

/** A post or a comment, with the time at which the server took it. */
interface Dated {
  postedTime?: string
  createdAt?: string
}

const timeOf = (row?: Dated) => Date.parse(row?.postedTime ?? row?.createdAt ?? '') || 0

let newest = 0
/** Each reply of the server tells how late it is there, at least. */
export const hearTimes = ({ response }: Partial<ServerReply>) => {
  newest = Math.max(newest, ...[response?.data ?? response].flat().map(timeOf))
}

/**
 * The time of the newest thing that the server has told of. What is sent keeps it, as it was before the first try: by
 * it `arrivedSince` knows what was there already. After a start without a connection there is none yet: the device's
 * own clock, which may be some minutes off, stands in.
 */
export const newestHeard = () => newest || Date.now() - 300_000

/**
 * Finds what was sent without an answer in a list that was loaded since. Older rows with the same words are not it.
 */
export const arrivedSince = <Row extends Dated>(
  known: number,
  rows: readonly Row[],
  isIt: (row: Row) => unknown,
) => rows.find(row => timeOf(row) > known && isIt(row))
