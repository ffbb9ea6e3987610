import { Dimensions } from 'react-native'
import { StyleHelpers } from './StyleHelpers'
import { ScreenMetrics } from './screen/ScreenMetrics'

test('the window is measured once, the screen whenever it is asked for', () => {
  const { width } = ScreenMetrics
  expect([ScreenMetrics.vw(50), ScreenMetrics.vw(250)]).toEqual([width / 2, width])
  const turned = { width: 1000, height: 500, scale: 2, fontScale: 1 }
  Dimensions.set({ window: turned, screen: turned })
  expect(ScreenMetrics.vw(100)).toBe(width)
  expect(StyleHelpers.width(250)).toBe(2500)
})
