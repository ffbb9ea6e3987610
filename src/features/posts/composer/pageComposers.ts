import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { ParamsOf } from '../../../navigation/RouteParams'
import { loadPage, openPageOf } from '../../../network/openPage'
import type { PostTargetEntity } from '../../../records/PostRecord'
import { type AnyPage, type PageKind, pageKinds, pageName } from '../../../records/pageKinds'
import { canPostOn, speaksForPage } from '../../../session/rights'
import type { AppThunk } from '../../../store/actions'
import { showWorking, toast } from '../../../utils/notices'
import { appPictures } from '../../../utils/pictures/pictures'
import type { ComposerParams } from './composers'

/** Kinds of pages with a composer of their own. */
export type ComposerPage = Exclude<PageKind, 'event'>

/** The field that tells the composer who runs the page. */
const ownerOf = (kind: PageKind, page: AnyPage) =>
  kind === 'parish' ? page.admins : page[pageKinds[kind].fields.creator]

/** A page as one of those that a post is written to. */
export const targetOf = (kind: PageKind, page: AnyPage): PostTargetEntity => {
  const { _id, endorsedCount, distance = 1, isFeatured = false, featuredFor = [] } = page
  const uri = page[pageKinds[kind].fields.picture]
  return {
    ...{ _id, endorsedCount, distance, name: pageName(kind, page) },
    ...{ image: uri ? { uri } : undefined, hasImage: !!uri },
    ...((kind === 'group' || kind === 'parish') && { isFeatured, featuredFor }),
  }
}

type ComposerRoute = NonNullable<(typeof pageKinds)[PageKind]['composer']> | 'NewsPost'
type Navigate = (key: ComposerRoute, params: ComposerParams) => void

/**
 * Opens a composer that writes on the open page alone: the page's own, for those who may write there, or `elsewhere`,
 * for those who are in it already. The press decides on the record that the store holds, or waits for it.
 */
export const writeOnPage =
  (
    kind: PageKind,
    { id, ...edition }: ParamsOf<'LandingPage'>,
    navigate: Navigate,
    elsewhere?: ComposerRoute,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { composer, standIn } = pageKinds[kind]
    const held = (): AnyPage | undefined => {
      const page: AnyPage | null = openPageOf(getState(), kind)
      return page?._id && (!id || page._id === id) ? page : undefined
    }
    if (!elsewhere && id) {
      if (held()) dispatch(loadPage(kind, id))
      else {
        // It may be on its way still, or a mention may have opened another page.
        const isHere = NavigationService.watchPlace()
        const { outcome } = await showWorking(dispatch(loadPage(kind, id, {})))
        if (outcome !== 'ok' || !isHere()) return
      }
    }
    const page = held()
    const isParishLogin = kind === 'parish' && !!edition.isParishLogin
    if (!page || (!elsewhere && !isParishLogin && !canPostOn(kind, page))) return toast(Strings.noRightToPost)

    const { _id, adminStatus = 0, coAdminStatus = 0 } = page
    const target = targetOf(kind, page)
    const { name, isFeatured, featuredFor } = target
    const image = target.image ?? appPictures[kind === 'parish' ? 'parishBanner' : standIn]
    const featured = kind === 'group' && { isFeatured, featuredFor }
    navigate(elsewhere ?? composer ?? 'NewsPost', {
      id: _id,
      postOnType: kind,
      // A composer that is open already keeps what it is not told.
      post: undefined,
      isPagePost: isParishLogin || speaksForPage(kind, page),
      entityName: name,
      entityProfilePic: image,
      entityAdminId: ownerOf(kind, page),
      adminStatus,
      coAdminStatus,
      ...(kind === 'group' && { type: kind, editPost: null }),
      ...featured,
    })
  }
