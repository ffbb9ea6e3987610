import { rowsFrom, type TileForm } from '../../lists/listForm'
import { screensOf } from '../../lists/screensOf'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import { openIdOf } from '../../network/openPage'
import type { MoreLink } from '../../records/MediaRecord'
import type { MediaPageKind } from '../../records/pageKinds'
import { AppStore } from '../../store/AppStore'
import { showDialog } from '../../utils/notices'
import { checkValidUrl, withScheme } from '../../utils/webAddresses'

interface OfPage {
  id: string
}

/** Opens the address of a link; one without an address shows its words. */
export const openMoreLink = ({ link, name, description }: Partial<MoreLink>) => {
  const url = withScheme(link)
  if (checkValidUrl(url)) NavigationService.navigate('WebPage', { url, title: name })
  else if (description) showDialog({ text: description })
}

/** The links that a page keeps under "More". */
export const moreLinksOf = (kind: MediaPageKind) =>
  ({
    banner: `${kind}Banner`,
    of: () => ({ id: openIdOf(AppStore().store.getState(), kind) ?? '' }),
    load: rowsFrom(
      'getMoreCategory',
      ({ skip, limit, about }) => ({ skip, limit, [`${kind}Id`]: about.id }),
      'data',
      { via: 'get' },
    ),
    empty: () => Strings.nodata,
    tile: row => ({ title: row.name, picture: row.image, open: () => openMoreLink(row) }),
  }) satisfies TileForm<MoreLink, OfPage>

export const moreTabs = screensOf({
  More: { ...moreLinksOf('parish'), reloads: ['reloadParishMoreList'] } satisfies TileForm<MoreLink, OfPage>,
  BusinessMoreTab: moreLinksOf('business'),
})
