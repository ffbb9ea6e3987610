import type { PageFields } from './PageRecord'

/** An event as lists and its own page give it. */
export interface EventRecord extends PageFields {
  eventName?: string
  eventImage?: string
  eventAddress?: string
  eventDescription?: string
  /** Days as dates, times as "HH:mm". */
  eventStartDate?: string
  eventEndDate?: string
  eventStartTime?: string
  eventEndTime?: string
  eventCreatedBy?: string
  eventCreatedByName?: string
  eventCoHost?: string[]
  eventCoHostTotal?: number
  publicEvent?: boolean | number
  everyoneCanPublish?: boolean
  internationalEvent?: boolean
  recurringEvent?: boolean
  yearlyEvent?: boolean | number
  monthlyEvent?: boolean | number
  weeklyEvent?: boolean | number
  biMonthlyEvent?: boolean | number
  eventAttendStatus?: boolean
  eventInviteStatus?: boolean
  attendingCount?: number
  totalEndorsed?: number
}
