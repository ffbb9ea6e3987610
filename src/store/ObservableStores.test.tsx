import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, render, screen } from '@testing-library/react-native'
import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { rows } from '../testing/sliceCases'
import { AppEventBus } from '../utils/AppEventBus'
import { AppStateStore } from './AppStateStore'
import { ObservableStores } from './ObservableStores'

const { businessDetailStore, eventDetailStore, groupDetailStore, postListStore, userStore } = ObservableStores

it('draws a component again when what it shows changes, also deep in a record', () => {
  const Page = observer(() => (
    <Text>{`${userStore.name} ${groupDetailStore.groupDetailData.totalGroupMember} ${groupDetailStore.getGroupMember.length}`}</Text>
  ))
  groupDetailStore.setGroupData({ totalGroupMember: 4 })
  render(<Page />)
  act(() => {
    userStore.updateName('Mary')
    groupDetailStore.groupDetailData.totalGroupMember = 5
    groupDetailStore.setGroupMember(rows(5))
  })
  expect(screen.getByText('Mary 5 3')).toBeTruthy()
})

it('changes the lists of the pages', () => {
  postListStore.setPostList([{ _id: '1' }])
  postListStore.concatData([{ _id: '2' }])
  expect(postListStore.postListData).toEqual([{ _id: '1' }, { _id: '2' }])

  businessDetailStore.updateSaveBusinessList({ businessId: 'a' })
  businessDetailStore.updateSaveBusinessList({ businessId: 'b' })
  businessDetailStore.removeSaveBusinessList({ businessId: 'x' })
  businessDetailStore.removeSaveBusinessList({ businessId: 'a' })
  expect(businessDetailStore.saveBusinessList).toEqual([{ businessId: 'b' }])

  eventDetailStore.saveEventList([{ _id: '1' }, { _id: '2' }])
  eventDetailStore.updateEventList({ _id: '2', eventName: 'Feast' })
  eventDetailStore.updateEventList({ _id: '3' })
  expect(eventDetailStore.eventListData).toEqual([{ _id: '1' }, { _id: '2', eventName: 'Feast' }])
})

it('keeps the callback of a page when it is emptied, and nothing after the session', () => {
  const reload = jest.fn()
  groupDetailStore.setfunc(reload)
  groupDetailStore.setGroupData({ _id: '1' })
  groupDetailStore.resetStore()
  expect(groupDetailStore.groupDetailData).toEqual({})
  groupDetailStore.func()
  expect(reload).toHaveBeenCalledTimes(1)

  AppStateStore.setUserStore({ name: 'Ann' })
  AppStateStore.setIndex('ann')
  AppEventBus.emit('sessionEnded')
  groupDetailStore.func()
  expect(reload).toHaveBeenCalledTimes(1)
  expect(AppStateStore).toMatchObject({ index: 0, userStore: {} })
})

it.each([
  ['2', true],
  ['1', false],
  [undefined, false],
])('counts as signed in with step %s: %s', async (step, isLogin) => {
  await AsyncStorage.clear()
  await AsyncStorage.multiSet([['name', 'Mary'], ...(step ? [['step', step] as [string, string]] : [])])
  await userStore.loadInitialData()
  expect(userStore).toMatchObject({ name: 'Mary', isLogin })
})

it('differs from the session in the badge and the position', () => {
  userStore.saveUserData({ badge: 2, step: 2, firstName: 'Mary' })
  userStore.saveUserData({ badge: 0, step: 1 })
  userStore.updateLocation(14.6, 121)
  expect(userStore).toMatchObject({ badge: 2, isLogin: false })
  userStore.logout()
  expect(userStore).toMatchObject({ lat: 14.6, lng: 121 })
  expect('firstName' in userStore).toBe(false)
})
