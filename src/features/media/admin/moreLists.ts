import type { TileForm } from '../../../lists/listForm'
import { screensOf } from '../../../lists/screensOf'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import type { MoreLink } from '../../../records/MediaRecord'
import type { MediaPageKind } from '../../../records/pageKinds'
import { moreLinksOf } from '../moreLinks'
import { type OwnerParams, ownerIdOf } from './owner'
import { remove } from './remove'

const { navigateToStackAction: push } = NavigationService

/** The links under "More" of a page, for those who run it. */
const links = (kind: MediaPageKind) => {
  const { tile, ...list } = moreLinksOf(kind)
  return {
    ...list,
    of: (params: OwnerParams) => ({ id: ownerIdOf(kind, params) }),
    reloads: [kind === 'parish' ? 'reloadParishMoreList' : 'reloadGroupMoreList'],
    tile: (row, _about, reload) => {
      const { _id, name: title, parishId, groupId } = row
      // Parishes also show links that belong to no page.
      const isOwn = kind !== 'parish' || parishId || groupId
      return {
        ...tile(row),
        remove: isOwn
          ? () => remove('deleteMoreCategory', 'deleteMoreCategory', { _id, title }, reload)
          : undefined,
      }
    },
    foot: ({ id }) => ({
      text: Strings.ADD_MORE_CATEGORY,
      onPress: () =>
        kind === 'parish'
          ? push('AddMediaMoreCategory', { id })
          : push('AddMediaCategory', { categoryType: 'more', categoryFor: kind, id }),
    }),
  } satisfies TileForm<MoreLink, { id: string }>
}

export const moreLists = screensOf({
  GroupMoreCategory: links('group'),
  BusinessMoreCategory: links('business'),
  ParishMoreCategory: links('parish'),
  ParishMoreCategoryList: {
    ...links('parish'),
    foot: undefined,
    tile: ({ name: title, image: picture }) => ({ title, picture }),
  } satisfies TileForm<MoreLink, { id: string }>,
})
