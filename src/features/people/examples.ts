import type { Examples } from '../dev/examples'

export const examples: Examples = {
  UsersList: { title: 'followers', type: 'groups', id: 'soup-kitchen' },
  EndorsedList: { title: 'endorsements', id: 'soup-kitchen' },
  UserBusinessList: { userId: 'maria', dataType: 'groups', headTitle: 'Groups' },
  ParishFollowerList: { userId: 'st-brigid' },
}
