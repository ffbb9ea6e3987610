import { View, type ViewProps } from 'react-native'
import { type HearSize, tellSize } from './tellSize'

type Props = Omit<ViewProps, 'onLayout'> & { onLayout?: HearSize }

/** What the list draws around each row. */
export const RowFrame = ({ onLayout, ...view }: Props) => (
  <View
    {...view}
    onLayout={({ nativeEvent: { layout } }) => tellSize(onLayout, layout.width, layout.height)}
  />
)
