import { AppRegistry } from 'react-native'
import './platform/push/background'

/** What a phone may start beside the app itself. The side menu is read when that happens. */
AppRegistry.registerComponent(
  'PewfoldSideMenu',
  () => require('./features/shell/PewfoldSideMenu').SideMenuAlone,
)
