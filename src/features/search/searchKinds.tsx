import { coordinates } from '../../device/position'
import { type ListForm, rowsFrom } from '../../lists/listForm'
import { type StringKey, Strings } from '../../localization/Strings'
import type { RouteCall } from '../../navigation/RouteParams'
import type { SearchResults, SearchType } from '../../network/searchAPI'
import type { UserRecord } from '../../records/UserRecord'
import { businessPreviews, listOf, seeAllLists } from '../pages/lists/seeAll'
import { FriendButton } from '../people/FriendButton'
import { strangers } from '../people/lists'

type Field = keyof Omit<SearchResults, 'pg'>

interface SearchKind {
  /** Names its tab, and its part among the others. */
  title: StringKey
  /** Where the replies and the store keep its records. */
  field: Field
  /** Asked with the words that are searched for, as an `id`: without them there is nothing to ask. */
  found: ListForm
  /** What its tab shows before anything is typed. */
  suggested: Record<'recommended' | 'near', ListForm>
  noSuggestion: StringKey
  /** Where a member adds what is missing, and what that is called. */
  create?: { word: StringKey; opens: RouteCall }
}

const results = (title: StringKey, type: SearchType, field: Field) => ({
  title: () => String(Strings[title]),
  load: rowsFrom<never>(
    'globalSearch',
    ({ about, skip, limit }) => ({ search: about.id, type, coordinates: coordinates(), skip, limit }),
    response => response[field] ?? [],
  ),
})

/** What can be found, in the order of the tabs. */
export const searchKinds = {
  people: {
    title: 'people',
    field: 'userData',
    found: {
      ...results('people', 'people', 'userData'),
      controls: (person: UserRecord) => <FriendButton person={person} />,
    },
    suggested: strangers as Record<keyof typeof strangers, ListForm>,
    noSuggestion: 'noUserSuggestion',
  },
  groups: {
    title: 'group',
    field: 'groupData',
    found: listOf('group', results('group', 'groups', 'groupData')),
    suggested: seeAllLists.all,
    noSuggestion: 'noGroupSuggestion',
    create: { word: 'group', opens: ['CreateEditGroup'] },
  },
  business: {
    title: 'business',
    field: 'businessData',
    found: listOf('business', results('business', 'business', 'businessData')),
    suggested: businessPreviews.all,
    noSuggestion: 'noBusinessSuggestion',
    create: { word: 'business', opens: ['CreateEditBusiness'] },
  },
  parishes: {
    title: 'parishes',
    field: 'parishData',
    found: listOf('parish', results('parishes', 'parishes', 'parishData')),
    suggested: seeAllLists.parish_community,
    noSuggestion: 'noParishSuggestion',
    create: { word: 'parish', opens: ['CreateParish'] },
  },
} satisfies Record<string, SearchKind>

export type SearchedKind = keyof typeof searchKinds
export const kindNames = Object.keys(searchKinds) as SearchedKind[]
export const kindOf = (name: SearchedKind): SearchKind => searchKinds[name]
