import { Platform } from 'react-native'
import { AppSingleToken } from './AppSingleToken'
import { isGuestOnSites } from './isGuestOnSites'

test.each([
  ['ios', [false, true, true, false, true]],
  ['android', [false, true, false, true, true]],
] as const)('on %s nobody gives with the card of the member before', (system, guests) => {
  Platform.OS = system
  AppSingleToken.sitesOf = ''
  const visits = ['maria', 'ben', 'ben', 'maria', ''].map(_id => {
    // The end of each session.
    AppSingleToken.logout()
    AppSingleToken._id = _id
    return isGuestOnSites()
  })
  expect(visits).toEqual(guests)
})
