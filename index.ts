import { registerRootComponent } from 'expo'
import { AppRegistry } from 'react-native'
import { Opening } from './src/features/shell/Opening'
import './src/startedByPhone'

AppRegistry.registerComponent('Pewfold', () => Opening)
registerRootComponent(Opening)
