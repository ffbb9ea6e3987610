import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { AppStore } from '../../../store/AppStore'
import { put } from '../../../store/actions'
import { tap } from '../../../testing/tap'
import type { ServerRecord } from '../../../types'
import { currentNotices } from '../../../utils/notices'
import { pageLists } from './screens'
import { GroupList } from './seeAll'

const screens = { ...pageLists, GroupList }

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

/** Replies by endpoint; each request waits until the test lets it go. */
let replies: Record<string, object> = {}
let sent: [endpoint: string, body: ServerRecord][] = []
let release: (() => void)[] = []
const letGo = () =>
  act(async () => {
    for (const go of release.splice(0)) go()
    await pause(20)
  })

beforeEach(() => {
  AppSingleToken.accessToken = 'token'
  sent = []
  release = []
  global.fetch = jest.fn(async (url: string, { body }: { body: string }) => {
    const endpoint = url.split('/').pop()!
    sent.push([endpoint, JSON.parse(body)])
    await new Promise<void>(resolve => release.push(resolve))
    return { json: async () => replies[endpoint] ?? { code: 225 } }
  }) as any
})

const show = (name: keyof typeof screens, params: object) => {
  const List = screens[name]
  return render(
    <Provider store={AppStore().store}>
      <List navigation={{ goBack: jest.fn() } as any} route={{ key: 'k', name, params }} />
    </Provider>,
  )
}
const open = async (name: keyof typeof screens, params: object) => {
  show(name, params)
  await letGo()
}
/** Does not wait for what the press sends. */
const press = (label: string, after?: number) =>
  act(async () => {
    tap(screen.getByLabelText(label), after)
  })

const ann = { _id: 'ann', name: 'Ann Reyes', coAdminStatus: 0 }
const ben = { _id: 'ben', name: 'Ben Okafor', coAdminStatus: 2 }

test('an invitation goes out once however often it is tapped, and shows when the server has taken it', async () => {
  replies = {
    userListForInviteGroup: { code: 200, response: { nearby: [ann, ben] } },
    inviteGroupCoAdmin: { code: 200, msg: 'Invited' },
  }
  await open('InviteCoAdmins', { id: 'choir' })
  expect(screen.getByText('ACCEPTED')).toBeTruthy()

  await press('INVITE Ann Reyes')
  await press('INVITE Ann Reyes', 150)
  expect(sent.at(-1)).toEqual(['inviteGroupCoAdmin', { groupId: 'choir', receiverId: 'ann', action: true }])
  expect(sent).toHaveLength(2)
  await letGo()
  // This one was meant for what the button did before.
  await press('INVITED Ann Reyes', 150)
  expect(sent).toHaveLength(2)
  await press('INVITED Ann Reyes')
  expect(sent.at(-1)?.[1].action).toBe(false)
  await letGo()
  expect(screen.getByText('INVITE')).toBeTruthy()
})

test('only those who are ticked are invited', async () => {
  const people = ['Ann', 'Ben', 'Cleo'].map(name => ({
    _id: name.toLowerCase(),
    prefix: 'Fr.',
    name,
  }))
  replies = { friendList: { code: 200, response: { data: people } }, eventInvite: { code: 200 } }
  await open('InvitationList', { eventId: 'picnic' })
  // They are found as the list writes them.
  await act(async () => {
    fireEvent.changeText(screen.getByPlaceholderText('Search Friends'), 'Fr. Ben')
  })
  expect(screen.queryByText(/Ann/)).toBeNull()
  await press('Fr. Ben')
  await act(async () => {
    fireEvent.press(screen.getByText('INVITE'))
  })
  expect(sent.at(-1)).toMatchObject(['eventInvite', { id: 'picnic', invitedUserId: ['ben'] }])
  await letGo()
})

test('a refused verification leaves the row as it was, for the page that the list was opened for', async () => {
  AppStore().store.dispatch(put('SELECTED_BUSINESS_DETAILS', { _id: 'bakery' } as any))
  replies = {
    businessFollowers: { code: 200, response: { data: [{ ...ann, verifiedUser: false }] } },
    verifyUnverifyGroupBusinessForBusiness: { code: 400, msg: 'Not now' },
  }
  await open('VerifyUsers', { id: 'bakery' })
  // Somebody's profile leads to another business, and back.
  await act(async () => {
    AppStore().store.dispatch(put('SELECTED_BUSINESS_DETAILS', { _id: 'garage' } as any))
  })
  await press('VERIFY Ann Reyes')
  await letGo()
  const asked = { id: 'ann', action: true, model: 'User', businessId: 'bakery' }
  expect(sent).toContainEqual(['verifyUnverifyGroupBusinessForBusiness', asked])
  expect(screen.getByText('VERIFY')).toBeTruthy()
  expect(currentNotices().toast).toBe('Not now')
})

test('who accepts an invitation belongs to the group at once, also where others wait for approval', async () => {
  const group = { _id: 'choir', groupName: 'Choir', privacyType: 3, invite_type: 1 }
  replies = {
    inviteGroupList: { code: 200, response: { data: [group] } },
    joinGroup: { code: 200, response: { data: { groupId: 'choir' } } },
  }
  await open('GroupList', { title: 'Invites' })
  await press('accept Choir')
  await press('accept Choir')
  expect(sent.map(([endpoint]) => endpoint)).toEqual(['inviteGroupList', 'joinGroup'])
  await letGo()
  expect(currentNotices().toast).toBe('You have accepted the invitation.')
})

test('a search without a match shows nobody, not those found before', async () => {
  replies = { userListForInviteGroup: { code: 200, response: { nearby: [ann] } } }
  await open('InviteUsers', { id: 'choir' })
  expect(screen.getByText('Ann Reyes')).toBeTruthy()

  replies = {}
  fireEvent.changeText(screen.getByLabelText('Search'), 'zz')
  await act(() => pause(350) as Promise<void>)
  expect(sent).toHaveLength(1)
  fireEvent.changeText(screen.getByLabelText('Search'), 'zzz')
  await waitFor(() => expect(sent).toHaveLength(2))
  await letGo()
  expect(sent.at(-1)?.[1]).toMatchObject({ skip: 0, search: 'zzz' })
  expect(screen.queryByText('Ann Reyes')).toBeNull()
  expect(screen.getByText('Nothing found for "zzz".')).toBeTruthy()
})

const choose = (category_slug: string) =>
  AppStore().store.dispatch(put('GROUP_CATEGORY_SELECTE', { category_slug } as any))
test.each<[keyof typeof screens, first: object, second: object]>([
  ['VerifiedGroupMembers', { id: 'choir', action: 'users' }, { id: 'choir', action: 'groups' }],
  [
    'GroupList',
    { title: 'Recommended', selectedCategory: 'CategoryBusiness' },
    { title: 'Nearby', selectedCategory: 'CategoryBusiness' },
  ],
  [
    'GroupList',
    { title: 'Recommended', selectedCategory: 'categories' },
    { title: 'Recommended', selectedCategory: 'categories' },
  ],
])('the answer to a list that was left does not land in the next one: %s %j', async (name, first, second) => {
  const called = (word: string) => {
    const row = { _id: word, name: word, groupName: word, businessName: word }
    const reply = { code: 200, response: { data: [row] } }
    replies = new Proxy({}, { get: () => reply })
  }
  choose('music')
  const { unmount } = show(name, first)
  const late = release.splice(0)
  unmount()
  choose('sports')
  called('Wanted')
  await open(name, second)
  called('Left')
  for (const go of late) go()
  await act(() => pause(20) as Promise<void>)
  expect(screen.getByText('Wanted')).toBeTruthy()
  expect(screen.queryByText('Left')).toBeNull()
})
