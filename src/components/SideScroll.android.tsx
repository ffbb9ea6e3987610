/** The tabs around it would take a quick swipe for themselves, unless a gesture has it first. */
export { ScrollView as SideScroll } from 'react-native-gesture-handler'
