import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { PlatformTouchable } from '../../components/PlatformTouchable'
import { text, textScale } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { NavigationService } from '../../navigation/NavigationService'
import type { ParamsOf } from '../../navigation/RouteParams'
import { countText } from '../../utils/texts'

interface Props {
  id: string
  /** Unknown until the server has told. */
  endorsed?: number
  friends?: number
}

/** How many endorse a member, and how many friends there are. Each leads to those people. */
export const CountBoxes = ({ id, endorsed, friends }: Props) => {
  const box = (count: number | undefined, word: string, people: ParamsOf<'UsersList'>) => (
    <PlatformTouchable
      onPress={() => NavigationService.navigateToStackAction('UsersList', { id, ...people })}
      style={styles.box}
    >
      <Text style={styles.text}>
        <Text style={text.bold}>{count === undefined ? '-' : countText(count)}</Text> {word.toLowerCase()}
      </Text>
    </PlatformTouchable>
  )
  return (
    <View style={styles.boxes}>
      {box(endorsed, endorsed === 1 ? Strings.endorsement : Strings.endorsements, { title: 'endorsements' })}
      {box(friends, Strings.friends, { title: 'friends', type: 'userProfile' })}
    </View>
  )
}

const styles = StyleSheet.create({
  boxes: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    marginTop: 16,
    paddingHorizontal: 20,
  },
  box: {
    flexGrow: 1,
    flexShrink: 1,
    // One below the other where the words need it.
    flexBasis: 115 * textScale,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 6,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: AppColors.ground,
  },
  text: { ...text.small, textAlign: 'center' },
})
