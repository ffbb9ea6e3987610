import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { LoaderType } from '../../components/StyleHelpers'
import { log } from '../../utils/log'
import {
  CommentSkeleton,
  EventSkeleton,
  GroupCategorySkeleton,
  GroupSkeleton,
  NewsSkeleton,
  ParishCardSkeleton,
  PicturesSkeleton,
  TileSkeleton,
  UserSkeleton,
} from './skeletons'

const skeletons = {
  news: NewsSkeleton,
  events: EventSkeleton,
  user: UserSkeleton,
  group: GroupSkeleton,
  groupCategory: GroupCategorySkeleton,
  tile: TileSkeleton,
  pictures: PicturesSkeleton,
  pageCard: ParishCardSkeleton,
  comments: CommentSkeleton,
} satisfies Record<LoaderType, unknown>

interface Props {
  loaderType: LoaderType
  /** How many placeholders. */
  number: number
  styles?: StyleProp<ViewStyle>
  horizontal?: boolean
  scrollEnabled?: boolean
  /** Centres the placeholders and spreads them over the width. */
  isCenter?: boolean
}

const renderLoaderType = (loaderType: LoaderType, position: number) => {
  const Skeleton = skeletons[loaderType]
  if (!Skeleton) log("case doesn't match")
  return Skeleton && <Skeleton key={position} />
}

/** Stands in for the rows of a list until its first page arrives. */
export const SkeletonList = ({
  loaderType,
  number,
  styles: style,
  horizontal,
  scrollEnabled = true,
  isCenter,
}: Props) => (
  <View style={[styles.area, style]}>
    <ScrollView
      horizontal={horizontal}
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={isCenter && styles.centred}
    >
      {Array.from({ length: number }, (_, position) => renderLoaderType(loaderType, position))}
    </ScrollView>
  </View>
)

const styles = StyleSheet.create({
  area: { flexGrow: 1 },
  centred: { width: '100%', alignItems: 'center', justifyContent: 'space-evenly' },
})
