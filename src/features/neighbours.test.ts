import { readdirSync, readFileSync } from 'node:fs'
import { join, relative } from 'node:path'

/** The features that each one takes something from. Its tests and examples may look anywhere. */
const reaches = new Map<string, Set<string>>()
for (const entry of readdirSync(__dirname, { recursive: true, withFileTypes: true })) {
  if (!entry.isFile() || /\.test\.|^examples\./.test(entry.name)) continue
  const [feature] = relative(__dirname, entry.parentPath).split('/')
  const code = readFileSync(join(entry.parentPath, entry.name), 'utf8')
  for (const [, path] of code.matchAll(/(?:from|import\() ?'(\.[^']+)'/g)) {
    const [other, ...inside] = relative(__dirname, join(entry.parentPath, path)).split('/')
    if (other !== '..' && other !== feature && inside.length)
      reaches.set(feature, (reaches.get(feature) ?? new Set()).add(other))
  }
}

test('no two features take from each other: what both need stands below them', () => {
  const pairs = [...reaches].flatMap(([feature, others]) =>
    [...others].flatMap(other =>
      feature < other && reaches.get(other)?.has(feature) ? `${feature}, ${other}` : [],
    ),
  )
  expect(reaches.size).toBeGreaterThan(10)
  expect(pairs).toEqual([])
})
