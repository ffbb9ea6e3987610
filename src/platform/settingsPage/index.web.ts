import type { OpenSettingsPage } from './types'

// Only the user can open a browser's settings.
export const openSettingsPage: OpenSettingsPage = undefined
