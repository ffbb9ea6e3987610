import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { StyleHelpers } from '../../components/StyleHelpers'
import { height } from '../../utils/layout'
import { Block, Circle } from './Block'

const W = StyleHelpers.width

/** The small square at the right, where a row has its action. */
const Mark = () => <Block w={W(5)} h={W(5)} r={2} />

/** A post. */
export const NewsSkeleton = () => (
  <View style={styles.news}>
    <View style={styles.newsHead}>
      <Block w={W(13)} h={W(13)} r={10} />
      <View style={styles.newsAuthor}>
        <Block w={W(50)} h={15} />
        <Block w={W(80) - 40} h={10} />
        <Block w={W(30)} h={10} />
      </View>
    </View>
    <View style={styles.newsBody}>
      <Block w="100%" h={50} style={styles.newsBar} />
      <Block w="100%" h={30} style={styles.newsBar} />
    </View>
  </View>
)

/** An event. */
export const EventSkeleton = () => (
  <View style={styles.strip}>
    <View style={styles.event}>
      <Block w={W(25)} h="100%" style={styles.eventPicture} />
      <View style={styles.eventTexts}>
        <View style={styles.eventHead}>
          <Block w={W(50) - 20} h={15} />
          <Mark />
        </View>
        <Block w={W(30)} h={10} />
        <Block w={W(50)} h={10} />
        <Block w={W(40)} h={10} />
      </View>
    </View>
  </View>
)

const Row = ({ children }: { children: ReactNode }) => (
  <View style={styles.strip}>
    <View style={[styles.row, StyleHelpers.parishCardShadow()]}>
      <Circle d={W(15)} />
      <View style={styles.column}>{children}</View>
    </View>
  </View>
)

/** A person. */
export const UserSkeleton = () => (
  <Row>
    <View style={styles.line}>
      <Block w={W(50)} h={W(3)} />
      <Mark />
    </View>
    <Block w={W(40)} h={W(2)} />
    <Block w={W(10)} h={W(2)} />
    <Block w={W(30)} h={W(2)} />
  </Row>
)

/** A group. */
export const GroupSkeleton = () => (
  <Row>
    <Block w={W(50)} h={W(3)} />
    <View style={styles.line}>
      <View style={{ height: W(5), justifyContent: 'space-between' }}>
        <Block w={W(40)} h={W(2)} />
        <Block w={W(10)} h={W(2)} />
      </View>
      <Mark />
    </View>
    <Block w={W(30)} h={W(2)} />
  </Row>
)

/** A tile with a category of groups. */
export const GroupCategorySkeleton = () => (
  <View style={styles.category}>
    <Block w={26} h={26} />
    <Block w="80%" h={14} />
  </View>
)

/** A large picture with its name. */
export const TileSkeleton = () => (
  <View style={styles.tile}>
    <Block w="100%" h={W(36)} r={12} />
    <Block w="40%" h={12} />
  </View>
)

/** Two pictures of a wall. */
export const PicturesSkeleton = () => (
  <View style={styles.pictures}>
    <Block w={W(50) - 10} h={W(50) - 10} r={8} />
    <Block w={W(50) - 10} h={W(50) - 10} r={8} />
  </View>
)

/** A comment. */
export const CommentSkeleton = () => (
  <View style={styles.comment}>
    <Block w={40} h={40} r={10} />
    <View style={styles.words}>
      <Block w="45%" h={12} />
      <Block w="90%" h={12} />
      <Block w="60%" h={12} />
    </View>
  </View>
)

/** A parish or another page with its picture, in a row of cards. */
export const ParishCardSkeleton = () => (
  <View style={styles.card}>
    <Block w="100%" h={130} r={0} />
    <View style={styles.cardTexts}>
      <Block w="70%" h={15} />
      <Block w="40%" h={12} />
      <Block w="60%" h={12} />
      <Block w="100%" h={40} r={20} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  card: {
    width: 240,
    height: 294,
    marginLeft: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  cardTexts: { flex: 1, justifyContent: 'space-between', padding: 14 },

  news: {
    paddingTop: 5,
    borderBottomWidth: 8,
    borderColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  newsHead: { flexDirection: 'row', marginLeft: 10 },
  newsAuthor: { flex: 1, marginLeft: 12, justifyContent: 'space-between' },
  newsBody: { marginTop: 5 },
  newsBar: { marginVertical: 2.5 },

  strip: { width: '100%' },
  event: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 100,
    marginHorizontal: 20,
    marginVertical: 5,
    borderRadius: 12,
    backgroundColor: AppColors.white,
    elevation: 2,
    shadowColor: AppColors.black,
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.5,
    shadowRadius: 2,
  },
  eventPicture: { borderTopLeftRadius: 12, borderBottomLeftRadius: 12 },
  eventTexts: { flex: 1, height: '90%', marginLeft: 10, justifyContent: 'space-evenly' },
  eventHead: {
    height: '50%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 5,
    paddingRight: 20,
  },

  row: {
    width: '90%',
    height: height(12),
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    marginTop: 5,
    marginBottom: 3,
    padding: 10,
    borderRadius: 10,
    backgroundColor: AppColors.white,
  },
  column: { flex: 1, height: '80%', marginLeft: 14, justifyContent: 'space-between' },
  line: { flexDirection: 'row', justifyContent: 'space-between' },

  category: {
    width: 118,
    height: 104,
    marginTop: 16,
    marginLeft: 16,
    justifyContent: 'space-between',
    padding: 14,
    borderRadius: 16,
    backgroundColor: AppColors.white,
  },

  tile: {
    gap: 12,
    marginHorizontal: 16,
    marginVertical: 8,
    padding: 10,
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  pictures: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 6 },

  comment: { flexDirection: 'row', gap: 12, padding: 14, backgroundColor: AppColors.white },
  words: { flex: 1, gap: 8 },
})
