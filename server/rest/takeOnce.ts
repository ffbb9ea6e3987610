import type { Reply } from './kit'

/**
 * What is sent with a mark is taken once: whoever sends it again, since the answer got lost, gets that answer. What
 * was refused may be tried again.
 */
export const takeOnce = () => {
  const taken = new Map<string, Promise<Reply>>()
  return (key: string, take: () => Promise<Reply>) => {
    const first = taken.get(key)
    if (first) return first
    const reply = take()
    taken.set(key, reply)
    reply.catch(() => taken.delete(key))
    return reply
  }
}
