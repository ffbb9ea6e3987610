import type { StyleProp, ViewStyle } from 'react-native'
import { withQuery } from '../../network/query'
import { settings } from '../../utils/settings'

export interface RobotCheckProps {
  /** Hears the token of a passed check, or "expired" or "error". */
  onMessage: (message: string) => void
  style?: StyleProp<ViewStyle>
}

/** The service gives a script, and the page around it is ours. `tell` is what brings a text from there to the app. */
export const checkPage = (tell: string) => {
  const { siteKey, script } = settings.robotCheck
  const address = withQuery(script, { onload: 'start', render: 'explicit', hl: 'en' })
  return `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>body { display: grid; place-items: center; min-height: 100vh; margin: 0 }</style>
<div id="check"></div>
<script>
  const tell = ${tell}
  function start() {
    grecaptcha.render('check', {
      sitekey: ${JSON.stringify(siteKey)},
      callback(token) {
        tell(token)
        setTimeout(() => { document.body.hidden = true }, 1500)
      },
      'expired-callback': () => tell('expired'),
      'error-callback': () => tell('error'),
    })
  }
</script>
<script src="${address.replaceAll('&', '&amp;')}" async onerror="tell('error')"></script>`
}
