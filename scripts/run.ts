import { spawnSync } from 'node:child_process'

/** Keeps the tools off the network and from asking questions. */
export const quiet = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }

/** Runs a command in sight and ends with it when it fails. */
export const run = (
  what: string,
  command: string,
  args: string[],
  options: { cwd?: string; env?: object } = {},
) => {
  const start = Date.now()
  console.log(`\n— ${what}`)
  const { status } = spawnSync(command, args, {
    stdio: 'inherit',
    cwd: options.cwd,
    env: { ...quiet, ...options.env } as NodeJS.ProcessEnv,
  })
  if (status !== 0) {
    console.error(`\n${what}: failed`)
    process.exit(status ?? 1)
  }
  console.log(`  ${what}: ${Math.round((Date.now() - start) / 1000)} s`)
}
