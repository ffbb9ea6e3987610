/** Chance that repeats itself: the same seed always gives the same numbers. */
export const chance = (seed: string) => {
  let state = 2166136261
  for (const sign of seed) state = Math.imul(state ^ sign.charCodeAt(0), 16777619)
  const random = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
  const below = (end: number) => Math.floor(random() * end)
  return {
    random,
    below,
    between: (low: number, high: number) => Math.round((low + random() * (high - low)) * 10) / 10,
    pick: <T>(of: readonly T[]): T => of[below(of.length)],
    /** Some of a list, in a new order. When the list grows, the others that are chosen stay. */
    some: (of: readonly string[], count: number) => {
      const salt = random()
      const places = new Map(of.map(one => [one, chance(`${one} ${salt}`).random()]))
      return [...of].sort((a, b) => places.get(a)! - places.get(b)!).slice(0, count)
    },
  }
}
