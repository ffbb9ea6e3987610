import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '../../../components/AppColors'
import { Icon } from '../../../components/Icon'
import { IconButton } from '../../../components/IconButton'
import { Pressable } from '../../../components/Pressable'
import { Picture } from '../../../components/pictures/Picture'
import { StyleHelpers } from '../../../components/StyleHelpers'
import { firstLetter, leftToRight, text } from '../../../components/textStyles'
import { Link } from '../../../components/texts/Link'
import { TimeAgo } from '../../../components/texts/TimeAgo'
import { VerifiedName } from '../../../components/VerificationBadge'
import { Strings } from '../../../localization/Strings'
import { useSteady } from '../../../utils/hooks'
import { openTarget } from './openTarget'
import { menuEntries, PostMenu } from './PostMenu'
import { phrasesNow } from './phrases'
import type { FeedPostCardProps } from './postCard'
import type { Heading } from './postHeading'

interface Props extends FeedPostCardProps {
  heading: Heading
  hasMenu: boolean
}

/** Who wrote or shared a post, where and when. */
export const PostHead = ({ heading, hasMenu, ...card }: Props) => {
  const { feed } = card
  const { name, badge, picture, target, phrase, phraseTarget, time, isMine } = heading
  const entries = hasMenu ? menuEntries(card, isMine) : []
  const [menuFor, setMenuFor] = useState<string>()
  const openMenu = useSteady(() => setMenuFor(feed._id))
  const open = target && (() => openTarget(target, card))
  return (
    <View style={styles.head}>
      {/* For fingers and eyes: readers and the keyboard find the name beside it. */}
      <Pressable aria-hidden tabIndex={-1} onPress={open}>
        <Picture source={picture} kind={feed.isAdminPost ? 'pewfold' : 'person'} style={styles.picture} />
      </Pressable>
      <View style={styles.texts}>
        <Link numberOfLines={2} onPress={open} style={styles.name}>
          <VerifiedName name={name} badge={badge} />
        </Link>
        {!!phrase && (
          <Link onPress={phraseTarget && (() => openTarget(phraseTarget, card))} style={styles.phrase}>
            {firstLetter}
            {phrase}
          </Link>
        )}
        <View style={styles.timeRow}>
          <TimeAgo time={time} />
          {feed.isPrivate && (
            <Icon
              name="lock-closed"
              size={12}
              color={AppColors.appText}
              accessibilityLabel={Strings.thisPageIsPrivate}
              style={styles.lock}
            />
          )}
        </View>
      </View>
      {entries.length > 0 && (
        <IconButton
          // A dialog gives the focus back to the button that opened it, not to one that stands in its place.
          key={menuFor && menuFor !== feed._id ? feed._id : 'menu'}
          icon="ellipsis-horizontal"
          label={name ? phrasesNow().moreOn(name) : Strings.more}
          size={20}
          color={AppColors.appText}
          hitSlop={25}
          onPress={openMenu}
          style={styles.more}
        />
      )}
      {menuFor === feed._id && <PostMenu entries={entries} onClosed={() => setMenuFor(undefined)} />}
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
    backgroundColor: AppColors.line,
  },
  texts: { flex: 1, marginLeft: 12 },
  timeRow: { flexDirection: 'row', alignItems: 'center' },
  // A finger needs links of 24 points.
  name: { ...text.bold, paddingVertical: 1 },
  phrase: { ...text.small, ...leftToRight, paddingVertical: 2.5 },
  lock: { marginLeft: 6 },
  more: { marginLeft: 12, height: 20 },
})
