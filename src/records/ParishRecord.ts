import type { JoinStatus, PageFields } from './PageRecord'
import type { UserRecord } from './UserRecord'

/** When something takes place in a parish every week. */
export interface WorshipTime {
  service_typename?: string
  day_of_week?: string
  time_start?: string
}

/** The services of a week: one entry for each day that has some. */
export type WorshipTimesList = { day: string; times: string }[]

/** What a church tells of itself, in the app and in the directory. */
interface ChurchFields {
  name?: string
  church_address_street_address?: string
  church_address_city_name?: string
  church_address_postal_code?: string
  church_address_country_territory_name?: string
  church_worship_times?: WorshipTime[]
}

/** A parish as lists and its own page give it. */
export interface ParishRecord extends PageFields, ChurchFields {
  profilePhoto?: string
  coverPhoto?: string
  createdBy?: string
  /** Ids of those who run it. */
  admins?: string[]
  joined?: { by: string; coAdmin?: number }[]
  /** Who may post: 3 everyone, 4 verified users, 5 the administrators. */
  newsFeedSetting?: number
  /** 1 all members are shown, 2 verified ones. */
  displayOption?: number
  full_address?: string
  description?: string
  phone?: string
  phone_number?: string
  email?: string
  /** Times that were entered by hand, read where there are no others. */
  mass_times_updated?: { day?: string; time_string?: string }[]
  mass_times?: Partial<WorshipTimesList[number]>[]
  confession_times?: Partial<WorshipTimesList[number]>[]
  adoration_times?: Partial<WorshipTimesList[number]>[]
  /** False until somebody has looked at a new parish. */
  isVerified?: boolean
  isDelete?: boolean
  /** In lists. */
  parishjoinstatus?: JoinStatus
  /** On the parish's own page. */
  parishJoinStatus?: JoinStatus
}

/** What the server tells of a parish when its page opens. */
export interface ParishDetail {
  parish: ParishRecord
  parishJoinStatus?: JoinStatus
  parishUserList?: UserRecord[]
  adminStatus?: number
  coAdminStatus?: number
  canEdit?: boolean
  endorsedStatus?: boolean
  totalFriend?: number
  totalEndorsed?: number
  endorsedCount?: number
  totalParishJoinee?: number
}

/** A church of the public directory of mass times: it has an `id`, and no `_id`. */
export interface DirectoryParish extends ChurchFields {
  id: string | number
  church_address_providence_name?: string
  phone_number?: string
  /** The user follows it; told by the store. */
  parishFollowed?: boolean
}
