import type { JoinStatus, PageFields } from './PageRecord'

/** A business as lists and its own page give it. */
export interface BusinessRecord extends PageFields {
  /** In some rows the id stands here as well. */
  businessId?: string
  businessName?: string
  businessImage?: string
  businessBanner?: string
  businessDescription?: string
  businessCreatedById?: string
  /** 1 a company, 2 a service. */
  businessType?: number
  businessAddress?: string
  location?: string
  businessWebsite?: string
  businessEmail?: string
  businessPhoneNumber?: string
  categoryName?: string
  categoryId?: string
  savedBusinessStatus?: JoinStatus
  isBusinessAdmin?: boolean
  /** How many follow it. */
  noOfuser?: number
  /** The mean of its reviews, in stars. */
  businessRating?: number
}
