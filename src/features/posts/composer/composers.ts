import type { PostRecord } from '../../../records/PostRecord'
import { isPageKind, type PageKind, pageKinds } from '../../../records/pageKinds'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { isParishAccount } from '../../../session/isParishAccount'

interface Composer {
  /** Writes on the page whose tabs it stands in, and on no other. */
  page?: PageKind
  /** The member may write as any page that they manage. */
  asPages?: true
}

/** The composers, by route. */
export const composers: Record<string, Composer> = {
  NewsPost: { asPages: true },
  EditNewsPost: {},
  NewsPostGroup: { page: 'group' },
  NewsPostBusiness: { page: 'business' },
  NewsPostParish: { page: 'parish' },
}

/** What the openers of composers pass. */
export interface ComposerParams {
  /** The post to edit, its place in its list, and who hears of the edited one. */
  post?: PostRecord
  position?: number
  editPost?: ((edited: PostRecord, position: number) => void) | null
  /** The kind of the page that the composer was opened for, the page, and whether the post is the page's own. */
  postOnType?: string
  id?: string
  isPagePost?: boolean
  entityName?: string
  entityProfilePic?: { uri?: string } | number
  /** Whoever made the page, or all who run it. */
  entityAdminId?: string | string[]
  adminStatus?: number
  coAdminStatus?: number
  type?: string
  isFeatured?: boolean
  featuredFor?: string[]
}

/** The account of a parish has no wall: what is opened for no page writes on its own, in its name. */
export const placed = (params: ComposerParams): ComposerParams =>
  !isParishAccount() || params.post || isPageKind(params.postOnType)
    ? params
    : {
        ...params,
        id: AppSingleToken.parishId,
        postOnType: 'parish',
        isPagePost: true,
        entityName: AppSingleToken.name,
        entityProfilePic: { uri: AppSingleToken.profilePic },
      }

/** Whether the member may choose to write as the page. */
export const mayShareAs = ({ entityAdminId = [], adminStatus, coAdminStatus }: ComposerParams) =>
  [entityAdminId].flat().includes(AppSingleToken._id) || adminStatus === 2 || coAdminStatus === 2

/** The one page that a composer was opened for. */
export const pageTarget = ({ id = '', entityName, entityProfilePic, ...params }: ComposerParams) => ({
  _id: id,
  name: entityName,
  image: entityProfilePic,
  isFeatured: params.isFeatured,
  featuredFor: params.featuredFor,
})

/** The word of the store for the kind of page that a route names. */
export const postTypeFor = (kind?: string) => (isPageKind(kind) ? pageKinds[kind].postType : undefined)
