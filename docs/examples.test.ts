import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

const examples = readdirSync(__dirname)
  .filter(name => name.endsWith('.md'))
  .flatMap(name =>
    [...readFileSync(join(__dirname, name), 'utf8').matchAll(/^ *```tsx? (\S+)\n(.*?)^ *```/gms)].map(
      ([, file, code]) => [name, file, code] as const,
    ),
  )

const plain = (code: string) => code.replace(/\s+/g, ' ').trim()

it.each(examples)('%s shows code of %s', (_name, file, code) => {
  expect(plain(readFileSync(join(__dirname, '..', file), 'utf8'))).toContain(plain(code))
})

it('every example says where it is from', () => {
  expect(examples.length).toBeGreaterThan(3)
  for (const name of readdirSync(__dirname).filter(file => file.endsWith('.md')))
    expect(readFileSync(join(__dirname, name), 'utf8')).not.toMatch(/```tsx?\n/)
})

it('a release is asked for settings that there are', () => {
  const read = (file: string) => readFileSync(join(__dirname, '..', file), 'utf8')
  const settings = (read('src/utils/settings.ts') + read('app.config.ts')).match(/\w+/g)
  expect(settings).toEqual(expect.arrayContaining(read('release.env').match(/^\w+(?==)/gm)!))
})
