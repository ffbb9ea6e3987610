import type { Draft } from './slices/drafts'

let mockSaved = ''
const mockHearers = new Set<(id: string) => void>()
jest.mock('../platform/otherTabs', () => ({
  otherTabs: { kept: () => mockSaved, onDone: (hear: (id: string) => void) => mockHearers.add(hear) },
}))
beforeEach(() => {
  mockSaved = '{"drafts":"[]"}'
})

/** A tab of the browser, opened now. */
const openTab = () => {
  jest.resetModules()
  const { savedDrafts, withOtherTabs }: typeof import('./draftsOfTabs') = require('./draftsOfTabs')
  let drafts: Draft[] = withOtherTabs.out(savedDrafts(), 'drafts', {})
  const save = (next: Draft[]) => {
    drafts = next
    mockSaved = JSON.stringify({ drafts: JSON.stringify(withOtherTabs.in(drafts, 'drafts', {})) })
  }
  return {
    write(_id: string, words: string) {
      const draft = { _id, room: '', words }
      const isHeld = drafts.some(held => held._id === _id)
      save(isHeld ? drafts.map(held => (held._id === _id ? draft : held)) : [...drafts, draft])
    },
    drop: (_id: string) => save(drafts.filter(held => held._id !== _id)),
  }
}
const texts = () => JSON.parse(JSON.parse(mockSaved).drafts).map(({ words }: Draft) => words)

test('what is written in one tab stays beside what another one saves', () => {
  openTab().write('old', 'Amen')
  const [one, other] = [openTab(), openTab()]
  one.write('soup', 'Soup at')
  other.write('bread', 'Bread')
  one.write('soup', 'Soup at six')
  one.write('old', 'Amen!')
  other.write('bread', 'Bread, too')
  expect(texts()).toEqual(['Amen!', 'Soup at six', 'Bread, too'])

  one.drop('soup')
  other.write('bread', 'Bread as well')
  expect(texts()).toEqual(['Amen!', 'Bread as well'])
})

test('what another tab is done with, and then begins anew, stays', () => {
  const one = openTab()
  one.write('soup', 'Soup')
  const other = openTab()
  for (const hear of mockHearers) hear('soup')
  one.write('soup', 'More soup')
  other.drop('soup')
  expect(texts()).toEqual(['More soup'])
})
