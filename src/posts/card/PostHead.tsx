import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { Picture } from '../../components/pictures/Picture'
import { StyleHelpers } from '../../components/StyleHelpers'
import { VerificationBadge } from '../../components/VerificationBadge'
import { Strings } from '../../localization/Strings'
import { openTarget } from './openTarget'
import { PostMenu } from './PostMenu'
import type { FeedPostCardProps } from './postCard'
import { postHeading } from './postHeading'

interface Props extends FeedPostCardProps {
  /** The line of the user who shared the post, not of its writer. */
  isShare?: boolean
  hasMenu: boolean
}

/** Who wrote a post, where and when. */
export const PostHead = ({ isShare, hasMenu, ...card }: Props) => {
  const { feed, screen } = card
  const { name, badge, picture, target, phrase, phraseTarget, time, isMine } = postHeading(
    feed,
    screen,
    isShare,
  )
  const [menuFor, setMenuFor] = useState<string>()
  const open = target && (() => openTarget(target, card))
  return (
    <View style={styles.head}>
      <Pressable accessibilityRole="button" accessibilityLabel={name} onPress={open}>
        <Picture source={picture} kind={feed.isAdminPost ? 'pewfold' : 'person'} style={styles.picture} />
      </Pressable>
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <Text numberOfLines={2} accessibilityRole="link" onPress={open} style={styles.name}>
            {name}
          </Text>
          <VerificationBadge badge={badge} />
        </View>
        <Text onPress={phraseTarget && (() => openTarget(phraseTarget, card))} style={styles.phrase}>
          {phrase}
        </Text>
        <Text style={styles.time}>{time}</Text>
      </View>
      {hasMenu && (
        <IconButton
          // A dialog gives the focus back to the button that opened it, not to one that stands in its place.
          key={feed._id}
          icon="ellipsis-horizontal"
          label={Strings.more}
          size={20}
          color={AppColors.inactiveLabel}
          hitSlop={25}
          onPress={() => setMenuFor(feed._id)}
          style={styles.more}
        />
      )}
      {menuFor === feed._id && <PostMenu {...card} isMine={isMine} onClosed={() => setMenuFor(undefined)} />}
    </View>
  )
}

const side = StyleHelpers.width(13)

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 14, paddingTop: 14 },
  picture: {
    width: side,
    height: side,
    maxWidth: 64,
    maxHeight: 64,
    borderRadius: 10,
    backgroundColor: '#ebebeb',
  },
  texts: { flex: 1, marginLeft: 12 },
  nameRow: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontFamily: 'Lato-Bold', fontSize: 16, lineHeight: 20, color: AppColors.notiName },
  phrase: { fontFamily: 'Lato-Regular', fontSize: 13, lineHeight: 17, color: AppColors.appText },
  time: { marginTop: 1, fontFamily: 'Lato-Regular', fontSize: 12, lineHeight: 16, color: '#85828a' },
  more: { marginLeft: 12, height: 20 },
})
