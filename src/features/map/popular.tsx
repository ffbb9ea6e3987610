import { coordinates } from '../../device/position'
import { categoryAndMiles } from '../../lists/cards/details'
import { type Listed, type ListForm, rowsFrom } from '../../lists/listForm'
import { type StringKey, Strings } from '../../localization/Strings'
import { openEntity } from '../../navigation/openEntity'
import type { ParamsOf } from '../../navigation/RouteParams'
import { eventRow } from '../pages/event/EventCard'

type About = ParamsOf<'PopularDetailsList'>

/** What is liked most, of one kind: around the user, or everywhere. */
const listOf = (
  label: StringKey,
  type: string,
  entity: 'user' | 'group' | 'business' | 'event',
  more: Partial<ListForm<Listed, About>> = {},
): ListForm<Listed, About> & { label: StringKey } => ({
  label,
  title: ({ detailTitle }) => detailTitle,
  load: rowsFrom<Listed, About>(
    'popularList',
    ({ skip, limit, about }) => ({
      ...{ skip, limit, type },
      action: about.detailTitle === Strings.near ? 'nearby' : 'recommend',
      coordinates: coordinates(),
    }),
    entity === 'event' ? 'events' : 'data',
  ),
  entity,
  details: categoryAndMiles,
  open: row => openEntity(entity, row),
  empty: () => `${Strings.No} ${String(Strings[label])} ${Strings.available}`,
  ...more,
})

export const popularLists = {
  Laity: listOf('laity', 'laity', 'user'),
  Religious: listOf('religious', 'religious', 'user'),
  Events: listOf('Events', 'events', 'event', {
    reloads: ['reloadEventList'],
    draw: eventRow,
  }),
  Groups: listOf('groups', 'groups', 'group'),
  Companies: listOf('companies', 'companies', 'business'),
  'Business Services': listOf('businessServices', 'businessservices', 'business'),
}
export type PopularKind = keyof typeof popularLists
