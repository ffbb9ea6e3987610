import { Linking } from 'react-native'
import type { OpenSettingsPage } from './types'

export const openSettingsPage: OpenSettingsPage = () => void Linking.openSettings()
