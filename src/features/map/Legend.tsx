import { Image, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { IconButton } from '../../components/IconButton'
import { text } from '../../components/textStyles'
import { Strings } from '../../localization/Strings'
import { pageKinds } from '../../records/pageKinds'
import { appPictures } from '../../utils/pictures/pictures'
import { pinKinds, pinNames } from './pinKinds'

interface Props {
  /** Hears how much of the map it covers. */
  onHeight: (height: number) => void
  onClose: () => void
}

/** What the pins stand for. */
export const Legend = ({ onHeight, onClose }: Props) => (
  <View onLayout={({ nativeEvent: { layout } }) => onHeight(layout.height + edge)} style={styles.panel}>
    <View style={styles.head}>
      <Text accessibilityRole="header" style={styles.title}>
        {Strings.categories}
      </Text>
      <IconButton icon="close" label={Strings.close} size={22} onPress={onClose} style={styles.close} />
    </View>
    <View style={styles.kinds}>
      {pinNames.map(kind => (
        <View key={kind} style={styles.kind}>
          <Image source={appPictures[pinKinds[kind].pin]} style={styles.pin} />
          <Text style={text.small}>{String(Strings[pageKinds[kind].texts.several])}</Text>
        </View>
      ))}
    </View>
  </View>
)

/** How far it stays from the edges of the map. */
const edge = 12
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    zIndex: 1,
    left: edge,
    right: edge,
    bottom: edge,
    padding: 16,
    borderRadius: 20,
    backgroundColor: AppColors.white,
    boxShadow: '0 2px 10px rgba(15,0,27,0.18)',
  },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 10 },
  title: { ...text.bold, flex: 1 },
  close: { width: 40, height: 40, margin: -8 },
  kinds: { flexDirection: 'row', justifyContent: 'space-around', flexWrap: 'wrap', gap: 12 },
  kind: { alignItems: 'center', gap: 4 },
  pin: { width: 36, height: 44 },
})
