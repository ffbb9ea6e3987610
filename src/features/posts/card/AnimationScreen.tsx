import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import type { ScreenProps } from '../../../navigation/ScreenProps'
import { EmojiType } from '../../../records/PostRecord'
import { LikeButton } from './LikeButton'
import { reactionName } from './ReactionPicker'

const { like, love, smile, wow, pray, angry } = EmojiType
const ownRow = [like, love, smile, wow, pray, angry]

/** The reactions by themselves, or a row of its own. Nobody hears of the choice. */
export const AnimationScreen = ({ route }: ScreenProps<'AnimationScreen'>) => {
  const [kind, setKind] = useState<number>()
  return (
    <Screen title={Strings.allReactions}>
      <View style={styles.middle}>
        <LikeButton
          feed={{ _id: 'nothing', likeStatus: kind !== undefined, emojiType: kind }}
          index={0}
          actions={{ onLike: (_post, _index, status, chosen) => setKind(status ? chosen : undefined) }}
          kinds={route.name === 'AnimationScreen' ? ownRow : undefined}
          label={reactionName(kind) ?? Strings.like}
        />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
