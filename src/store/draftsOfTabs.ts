import { createTransform } from 'redux-persist'
import { otherTabs } from '../platform/otherTabs'
import type { Draft } from './slices/drafts'

/** The drafts that lie on the device, where another tab may have saved last. None on a phone, which has no tabs. */
export const savedDrafts = (): Draft[] => {
  try {
    // They may be those of a member who has gone.
    return otherTabs.kept('_id') ? JSON.parse(JSON.parse(otherTabs.kept('persist:drafts') ?? '').drafts) : []
  } catch {
    // There are none yet, or the browser blocks its storage.
    return []
  }
}

const textsOf = (drafts: Draft[]) => new Map(drafts.map(draft => [draft._id, JSON.stringify(draft)]))
/** The drafts as this tab has read or saved them last. */
let known = textsOf([])
// Whoever is done with one takes it away.
otherTabs.onDone(id => known.delete(id))

/** What this tab has not changed stays as it lies there. */
const besideOthers = (drafts: Draft[]) => {
  const before = known
  known = textsOf(drafts)
  const saved = savedDrafts()
  const merged = saved.flatMap(draft => {
    const isChanged = known.get(draft._id) !== before.get(draft._id)
    return isChanged ? drafts.filter(({ _id }) => _id === draft._id) : draft
  })
  return [...merged, ...drafts.filter(({ _id }) => !saved.some(draft => draft._id === _id))]
}

/** Saves the drafts of each tab of a browser beside those of the others. */
export const withOtherTabs = createTransform(
  besideOthers,
  (saved: Draft[]) => {
    known = textsOf(saved)
    return saved
  },
  { whitelist: ['drafts'] },
)
