import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { Opening } from './src/screens/shell/Opening'

AppRegistry.registerComponent('Pewfold', () => Opening)
registerRootComponent(Opening)
