import { Image, StyleSheet, View } from 'react-native'

/** The church on its hill, as wide as its parent and at the foot of it, or `sunk` below by so much. */
export const Church = ({ sunk = 0 }: { sunk?: number }) => (
  <View style={[styles.place, { bottom: -sunk }]}>
    <Image source={picture} style={styles.picture} />
  </View>
)

const picture = require('../../../assets/church.png')

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, aspectRatio: 1080 / 543, pointerEvents: 'none' },
  picture: { width: '100%', height: '100%' },
})
