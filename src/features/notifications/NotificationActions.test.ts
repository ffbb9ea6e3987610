import { networkWithHeader, networkWithHeaderGETMethod } from '../../network/networkManager'
import { AppStore } from '../../store/AppStore'
import type { ServerReply } from '../../types'
import { currentNotices } from '../../utils/notices'
import { getNotificationList, getNotificationNRequestCount, readNotice } from './NotificationActions'

jest.mock('../../network/networkManager')
const { store } = AppStore()
const loader = () => store.getState().loaderReducer

const answer = (reply?: Partial<ServerReply>) => {
  const result = reply ? { result: 1, resultResponse: reply } : { result: 0, resultResponse: null }
  jest.mocked(networkWithHeader).mockResolvedValue(result as any)
  jest.mocked(networkWithHeaderGETMethod).mockResolvedValue(result as any)
}
const page = (skip: number) => ({ skip, limit: 10, id: 'me', isLoading: !skip, isLoadMore: !!skip })

test('the notification list pages on, is read and ends', async () => {
  answer({ code: 200, response: { notif: [{ _id: 'a' }, { _id: 'b' }] } })
  const loading = store.dispatch(getNotificationList(page(0)))
  expect(loader()).toMatchObject({
    isLoading: true,
    apisLoading: [expect.stringContaining('/notificationList')],
  })
  await loading
  answer({ code: 225 })
  await store.dispatch(getNotificationList(page(10)))
  expect(loader()).toMatchObject({ isLoading: false, apisLoading: [], isNotificationListLast: true })

  answer()
  await store.dispatch(readNotice({ notificationId: 'b', status: 'Read' }))
  expect(loader().notificationList).toEqual([{ _id: 'a' }, { _id: 'b' }])
  answer({ code: 200 })
  await store.dispatch(readNotice({ notificationId: 'b', status: 'Read' }))
  expect(loader().notificationList).toEqual([{ _id: 'a' }, { _id: 'b', readStatus: 1 }])

  answer({ code: 225 })
  await store.dispatch(getNotificationList(page(0)))
  expect(loader().notificationList).toEqual([])
})

test('a refused count changes nothing and says nothing', async () => {
  answer({ code: 200, response: { totalNotification: 4, friendNotification: 1 } })
  await store.dispatch(getNotificationNRequestCount())
  answer({ code: 401, msg: 'Your session is over' })
  await store.dispatch(getNotificationNRequestCount())
  expect(loader()).toMatchObject({ notificationCount: 4, friendRequestCount: 1 })
  expect(currentNotices().toast).toBeUndefined()
})
