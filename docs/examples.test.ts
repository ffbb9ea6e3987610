import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

const pages = readdirSync(__dirname).filter(name => name.endsWith('.md'))
const examples = pages.flatMap(name =>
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
  for (const name of pages) expect(readFileSync(join(__dirname, name), 'utf8')).not.toMatch(/```tsx?\n/)
})

it('the pages name no file that has moved away', () => {
  const root = join(__dirname, '..')
  const inside = ['src', 'server', 'scripts'].flatMap(folder =>
    readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' }).map(file => join(folder, file)),
  )
  const files = [...readdirSync(root), ...inside].map(file => `/${file}`)
  const named = pages.flatMap(page =>
    [...readFileSync(join(__dirname, page), 'utf8').matchAll(/`(src\/[\w/]*\w|[\w/.]+\.tsx?)\/?`/g)].map(
      ([, path]) => path,
    ),
  )
  expect(named.length).toBeGreaterThan(30)
  expect(named.filter(path => !files.some(file => file.endsWith(`/${path}`)))).toEqual([])
})

it('a release is asked for settings that there are', () => {
  const read = (file: string) => readFileSync(join(__dirname, '..', file), 'utf8')
  const settings = (read('src/utils/settings.ts') + read('app.config.ts')).match(/\w+/g)
  expect(settings).toEqual(expect.arrayContaining(read('release.env').match(/^\w+(?==)/gm)!))
})
