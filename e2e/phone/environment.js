const TestEnvironment = require('@react-native/jest-preset/jest/react-native-env.js')
const WebSocket = require('ws')
const { register } = require('tsx/cjs/api')

/** A phone's globals, with the local server beside them in plain Node. */
module.exports = class PhoneEnvironment extends TestEnvironment {
  async setup() {
    await super.setup()
    const tsx = register({ namespace: 'server' })
    const { serve } = tsx.require('../../server/serve.ts', __filename)
    this.server = await serve()
    Object.assign(this.global, { server: this.server, nodeFetch: fetch, NodeWebSocket: WebSocket })
    this.global.process.env.EXPO_PUBLIC_SERVER = `${this.server.address}/`
  }
  async teardown() {
    await this.server?.close()
    await super.teardown()
  }
}
