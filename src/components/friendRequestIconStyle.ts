import { StyleSheet } from 'react-native'

/** The chat icon beside a friend in a row of people. */
export const friendRequestIconStyle = StyleSheet.create({
  friendRequestIconStyle: { marginTop: 8, height: 30, aspectRatio: 1 },
})
