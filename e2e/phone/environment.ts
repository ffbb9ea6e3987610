import { TestEnvironment } from 'jest-environment-node'
import { WebSocket } from 'ws'
import { serve } from '../../server/serve'

/** A phone's globals, with a local server beside them in plain Node. */
export default class PhoneEnvironment extends TestEnvironment {
  customExportConditions = ['require', 'react-native']
  private server?: Awaited<ReturnType<typeof serve>>
  private timers: NodeJS.Timeout[] = []

  async setup() {
    await super.setup()
    this.server = await serve()
    const kept =
      (start: typeof setTimeout) =>
      (...timer: Parameters<typeof setTimeout>) => {
        this.timers.push(start(...timer))
        return this.timers.at(-1)
      }
    Object.assign(this.global, {
      nodeFetch: fetch,
      WebSocket,
      setTimeout: kept(setTimeout),
      setInterval: kept(setInterval as typeof setTimeout),
    })
    this.global.process.env.EXPO_PUBLIC_SERVER = `${this.server.address}/`
  }
  async teardown() {
    // An app never ends by itself, and its chat would connect anew.
    Object.assign(this.global, { setTimeout: () => 0, setInterval: () => 0 })
    this.timers.forEach(clearTimeout)
    await this.server?.close()
    await super.teardown()
  }
}
