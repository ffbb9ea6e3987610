/** Opens the app's own page of the system settings; absent where no app can. */
export type OpenSettingsPage = (() => void) | undefined
