import { type ChildProcess, spawn } from 'node:child_process'
import { createServer } from 'node:net'

const port = process.env.PORT ?? '3001'
const bundler = process.env.BUNDLER_PORT ?? '8081'
const env = { ...process.env, PORT: port, BUNDLER_PORT: bundler, EXPO_NO_TELEMETRY: '1' }

const children: ChildProcess[] = []
let isOver = false
const stop = () => {
  isOver = true
  for (const child of children) child.kill()
}
/** Without a shell or `npx` between: those keep the signal that ends them to themselves. */
const start = ([tool, ...args]: string[]) => {
  const child = spawn(`node_modules/.bin/${tool}`, args, { stdio: 'inherit', env })
  child.on('exit', code => {
    process.exitCode ||= code ?? 0
    stop()
  })
  children.push(child)
}
process.on('SIGINT', stop)
process.on('SIGTERM', stop)

/** Waits for it, unless it ends or the user ends it before. */
const bundlerIsUp = async (): Promise<boolean> => {
  const reply = await fetch(`http://localhost:${bundler}/status`).catch(() => undefined)
  if (reply?.ok || isOver) return !isOver
  await new Promise(resolve => setTimeout(resolve, 500))
  return bundlerIsUp()
}

const isTaken = (wanted: string) =>
  new Promise<boolean>(resolve => {
    const probe = createServer().on('error', () => resolve(true))
    probe.listen(Number(wanted), () => probe.close(() => resolve(false)))
  })

const startAll = async () => {
  // Behind the server's address would otherwise stand the app of whoever has the bundler's port.
  for (const [name, wanted] of Object.entries({ PORT: port, BUNDLER_PORT: bundler }))
    if ((name !== 'PORT' && wanted === port) || (await isTaken(wanted))) {
      console.error(`Port ${wanted} is taken. Name another one in the variable ${name}.`)
      process.exit(1)
    }
  // The server starts last, so that its address and accounts stand at the end of what the terminal shows.
  start(['expo', 'start', '--port', bundler])
  if (await bundlerIsUp()) start(['tsx', 'server/main.ts'])
}
startAll()
