/** Tells a screen that sent the user to the system settings when the app is in front again. */
export const ForegroundReturnHandler = {
  /** Set by the screen together with its callback. Nobody clears it. */
  flowDispatched: false,
  onAppDidEnterForeground: () => {},
}
