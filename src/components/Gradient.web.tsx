import { View, type ViewProps } from 'react-native'

/** The same in a browser, which needs no measure of the view for it. */
export const Gradient = ({ colors, style, ...rest }: ViewProps & { colors: readonly string[] }) => (
  <View {...rest} style={[{ backgroundImage: `linear-gradient(${colors.join()})` } as object, style]} />
)
