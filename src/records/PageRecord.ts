/** A place on the map, as the server gives it: [longitude, latitude], or nothing. */
interface Place {
  type?: string
  coordinates?: number[]
}

/** A coloured button of a page, an event or a profile that opens a web address. */
export interface LinkButton {
  btnName: string
  btnUrl: string
  btnColor: string
}

/** A category of groups or businesses. */
export interface PageCategory {
  category_name?: string
  category_slug?: string
  categoryImage?: string
}

/** 0 has nothing to do with the page, 1 has asked and waits, 2 belongs to it. */
export type JoinStatus = number

/** What all kinds of pages have, with the viewer's own relation to them. Any field but the id may be missing. */
export interface PageFields {
  _id: string
  /** The handle. */
  userName?: string
  /** 1 grey, 2 blue, else none. */
  badge?: number
  /** In miles. */
  distance?: number
  endorsedCount?: number
  endorsedStatus?: boolean
  /** 2 for those who run the page. */
  adminStatus?: number
  /** 1 for those whom it asks to help. */
  coAdminStatus?: number
  /** The user is invited to follow the page. */
  inviteStatus?: boolean
  verifyStatus?: boolean | number
  /** In the lists of another page: whether that one has verified it. */
  verified?: boolean
  /** 1 open to all, 2 by invitation, 3 asks for approval. */
  privacyType?: number
  loc?: Place
  buttons?: LinkButton[] | null
  /** 0 none, 1 Stripe, 2 WePay. */
  defaultPayamentGateway?: number | string
  isAcceptDonation?: boolean
  acceptWepay?: boolean
  campaignDesc?: string
  country?: string
  /** Where the page has its account for gifts. */
  acc_country?: string
  city?: string
  website?: string
  fbPage?: string
  twitterPage?: string
  /** 1 all members are shown, 2 verified ones. */
  displayType?: number
  /** Who may post: 1 members, 2 verified members, 3 administrators. */
  feedType?: number
  eventSetting?: number
  has_connected_giving?: boolean
  connected_giving_url?: string
}
