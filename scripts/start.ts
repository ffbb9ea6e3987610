import { spawn } from 'node:child_process'

const port = process.env.PORT ?? '3001'
const bundler = process.env.BUNDLER_PORT ?? '8081'
const env = { ...process.env, PORT: port, BUNDLER_PORT: bundler, EXPO_NO_TELEMETRY: '1' }

const children = [
  spawn('npx', ['tsx', 'server/main.ts'], { stdio: 'inherit', env }),
  spawn('npx', ['expo', 'start', '--port', bundler], { stdio: 'inherit', env }),
]
const stop = () => {
  for (const child of children) child.kill()
}
for (const child of children) child.on('exit', stop)
process.on('SIGINT', stop)
process.on('SIGTERM', stop)
