import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { AndroidConfig, type ConfigPlugin, withAndroidManifest, withInfoPlist } from 'expo/config-plugins'

const androidRules = (host?: string) => `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <base-config cleartextTrafficPermitted="true" />${
    host
      ? `
  <domain-config cleartextTrafficPermitted="false">
    <domain includeSubdomains="true">${host}</domain>
  </domain-config>`
      : ''
  }
</network-security-config>
`

/**
 * Members link to pages, pictures and videos of any site, and some still come over http. The app's own server
 * never does, unless it is one for development.
 */
const withWebInClearText: ConfigPlugin<{ server?: string }> = (config, { server }) => {
  const { protocol, hostname } = new URL(server || 'http://localhost')
  const host = protocol === 'https:' ? hostname : undefined
  withInfoPlist(config, native => {
    native.modResults.NSAppTransportSecurity = {
      NSAllowsArbitraryLoads: true,
      NSExceptionDomains: host
        ? { [host]: { NSExceptionAllowsInsecureHTTPLoads: false, NSIncludesSubdomains: true } }
        : {},
    }
    return native
  })
  return withAndroidManifest(config, native => {
    const folder = join(native.modRequest.platformProjectRoot, 'app/src/main/res/xml')
    mkdirSync(folder, { recursive: true })
    writeFileSync(join(folder, 'network_security_config.xml'), androidRules(host))
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(native.modResults)
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config'
    return native
  })
}
export default withWebInClearText
