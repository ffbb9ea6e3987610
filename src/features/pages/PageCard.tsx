import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { Picture } from '../../components/pictures/Picture'
import { text } from '../../components/textStyles'
import { VerifiedName } from '../../components/VerificationBadge'
import type { Listed, ListForm } from '../../lists/listForm'
import { openEdition } from '../../navigation/openEntity'
import { pageKinds, pageName } from '../../records/pageKinds'
import type { ServerRecord } from '../../types'
import { getMiles } from '../../utils/texts'
import { FollowButton } from './follow/FollowButton'
import type { Followed, FollowKind } from './follow/followState'

interface Props {
  kind: FollowKind
  page: Followed
  /** Where it is, or how far. */
  detail?: string
  onPress: () => void
}

/** A page with its picture, to stand in a row with others. */
export const PageCard = ({ kind, page, detail, onPress }: Props) => (
  <View style={styles.card}>
    <PlatformTouchable onPress={onPress}>
      <Picture
        source={page[pageKinds[kind].fields.picture]}
        kind={pageKinds[kind].standIn}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={text.bold}>
          <VerifiedName name={pageName(kind, page)} badge={page.badge} />
        </Text>
        <Text numberOfLines={1} style={styles.detail}>
          {page.userName}
        </Text>
        <Text numberOfLines={1} style={styles.detail}>
          {detail}
        </Text>
      </View>
    </PlatformTouchable>
    <View style={styles.button}>
      <FollowButton kind={kind} page={page} />
    </View>
  </View>
)

/** Draws the first rows of a list as such cards. */
export const cardsOf = (form: ListForm, about: ServerRecord) => (page: Followed & Listed) => {
  const kind = form.entity as FollowKind
  return (
    <PageCard
      kind={kind}
      page={page}
      detail={getMiles(page)}
      onPress={() => (form.open ? form.open(page, about) : openEdition(kind, page._id))}
    />
  )
}

const styles = StyleSheet.create({
  card: {
    width: 240,
    justifyContent: 'space-between',
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  picture: { width: '100%', height: 130, backgroundColor: AppColors.line },
  texts: { paddingHorizontal: 14, paddingTop: 10, gap: 2 },
  detail: text.small,
  button: { padding: 14, paddingTop: 10 },
})
