import { rows, testSlice } from '../../testing/sliceCases'
import { eventsReducer } from './eventsReducer'

const page = (events: object[], skip: number, limit: number) => ({
  response: { events, invitesEvents: [{ _id: 'invite' }] },
  skip,
  limit,
})
const attended = { _id: '1', eventAttendStatus: true }

testSlice(eventsReducer, [
  [
    'a later page of own events keeps the invitations',
    { myEvents: rows(10), invitesEvents: [] },
    ['GET_MY_EVENTS', page(rows(9, 10), 10, 10)],
    { myEvents: rows(19), invitesEvents: [], isLastMyEventsPage: true },
  ],
  [
    'a first page replaces both',
    { myEvents: rows(3) },
    ['GET_MY_EVENTS', page(rows(12), 0, 20)],
    { myEvents: rows(12), invitesEvents: [{ _id: 'invite' }], isLastMyEventsPage: false },
  ],
  [
    'a joined event is attended wherever it stands',
    { events: rows(2), myEvents: rows(1, 5), eventDetails: { _id: '1', attendingCount: 3 } },
    ['JOIN_EVENT', '1'],
    {
      events: [{ _id: '0' }, attended],
      myEvents: [attended, { _id: '5' }],
      eventDetails: { ...attended, eventInviteStatus: true, attendingCount: 4 },
    },
  ],
  [
    'another open event gets no guest',
    { events: rows(2), eventDetails: { _id: '0', attendingCount: 3 } },
    ['JOIN_EVENT', '1'],
    { eventDetails: { _id: '0', attendingCount: 3 } },
  ],
  [
    'a cancelled event has no fewer than no guests',
    { eventDetails: { _id: '1', eventAttendStatus: true, attendingCount: 0 } },
    ['CANCEL_EVENT', '1'],
    { eventDetails: { eventAttendStatus: false, attendingCount: 0 } },
  ],
  [
    'an event that is not here',
    { events: rows(1), eventDetails: { _id: '0' } },
    ['CANCEL_EVENT', '1'],
    'same',
  ],
  [
    'an accepted invitation becomes an own event',
    { invitesEvents: rows(2), myEvents: rows(1, 5) },
    ['ACCEPT_EVENT_INVITE', '1'],
    { invitesEvents: rows(1), myEvents: [attended, { _id: '5' }] },
  ],
])
