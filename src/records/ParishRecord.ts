import type { JoinStatus, PageFields } from './PageRecord'

/** When something takes place in a parish every week. */
export interface WorshipTime {
  service_typename?: string
  day_of_week?: string
  time_start?: string
}

/** A parish as lists and its own page give it. */
export interface ParishRecord extends PageFields {
  name?: string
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
  acc_country?: string
  full_address?: string
  description?: string
  phone?: string
  email?: string
  /** In lists. */
  parishjoinstatus?: JoinStatus
  inviteStatus?: boolean
  /** On the parish's own page. */
  parishJoinStatus?: JoinStatus
}

/** A church of the public directory of mass times: it has an `id`, and no `_id`. */
export interface DirectoryParish {
  id: string | number
  name?: string
  church_address_street_address?: string
  church_address_city_name?: string
  church_address_providence_name?: string
  church_address_postal_code?: string
  church_address_country_territory_name?: string
  phone_number?: string
  church_worship_times?: WorshipTime[]
  /** The user follows it; told by the store. */
  parishFollowed?: boolean
}
