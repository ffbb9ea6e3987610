import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Screen } from '../../../components/screen/Screen'
import { Strings } from '../../../localization/Strings'
import { LikeButton } from './LikeButton'
import { reactionName } from './ReactionPicker'

/** The reactions by themselves. Nobody hears of the choice. */
export const AnimationScreen = () => {
  const [kind, setKind] = useState<number>()
  return (
    <Screen title={Strings.allReactions}>
      <View style={styles.middle}>
        <LikeButton
          feed={{ _id: 'nothing', likeStatus: kind !== undefined, emojiType: kind }}
          index={0}
          actions={{ onLike: (_post, _index, status, chosen) => setKind(status ? chosen : undefined) }}
          label={reactionName(kind) ?? Strings.like}
        />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } })
