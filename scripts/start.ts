import { type ChildProcess, spawn } from 'node:child_process'

const port = process.env.PORT ?? '3001'
const bundler = process.env.BUNDLER_PORT ?? '8081'
const env = { ...process.env, PORT: port, BUNDLER_PORT: bundler, EXPO_NO_TELEMETRY: '1' }

const children: ChildProcess[] = []
const stop = () => {
  for (const child of children) child.kill()
}
/** Without a shell or `npx` between: those keep the signal that ends them to themselves. */
const start = ([tool, ...args]: string[]) => {
  const child = spawn(`node_modules/.bin/${tool}`, args, { stdio: 'inherit', env })
  child.on('exit', stop)
  children.push(child)
}
process.on('SIGINT', stop)
process.on('SIGTERM', stop)

const bundlerIsUp = async (): Promise<void> => {
  const reply = await fetch(`http://localhost:${bundler}/status`).catch(() => undefined)
  if (reply?.ok) return
  await new Promise(resolve => setTimeout(resolve, 500))
  return bundlerIsUp()
}

// The server starts last, so that its address and accounts stand at the end of what the terminal shows.
start(['expo', 'start', '--port', bundler])
bundlerIsUp().then(() => start(['tsx', 'server/main.ts']))
