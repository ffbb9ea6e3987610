import { cpSync, mkdtempSync, readdirSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { run } from './run'

// The generator edits package.json, so it works in a copy.
const copy = mkdtempSync(join(tmpdir(), 'pewfold-native-'))
const left = ['node_modules', '.git', 'dist', '.expo', 'android', 'ios']
for (const name of readdirSync('.'))
  if (!left.includes(name)) cpSync(name, join(copy, name), { recursive: true })
symlinkSync(resolve('node_modules'), join(copy, 'node_modules'))
run('Native projects', 'npx', ['expo', 'prebuild', '--no-install'], { cwd: copy })
for (const project of ['android/app/build.gradle', 'ios/Podfile'])
  if (!readdirSync(join(copy, project, '..')).includes(project.split('/').pop() as string))
    throw new Error(`${project} was not generated`)
rmSync(copy, { recursive: true })
