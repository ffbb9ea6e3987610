/** Scrolls from side to side, also within tabs that a swipe turns. */
export { ScrollView as SideScroll } from 'react-native'
