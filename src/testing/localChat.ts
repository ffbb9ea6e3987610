import { allows } from '../../server/outside/chat/rules'
import { keysOf, read, stored, type Value, write } from '../../server/outside/chat/tree'
import type { World } from '../../server/world'
import { AppSingleToken } from '../session/AppSingleToken'

/**
 * For tests: what `database` does, with the local server's own records and rules. `meanwhile` runs once, between the
 * moment at which a change is begun and the one at which it would be taken.
 */
export const localChat = (world: World) => {
  const { chat } = world
  let count = 0
  const local = {
    meanwhile: undefined as (() => Promise<unknown>) | undefined,
    read: async (path: string) => {
      if (!allows('read', AppSingleToken._id, keysOf(path), chat.get())) throw new Error('permission_denied')
      return read(chat.get(), keysOf(path))
    },
    write: async (changes: Record<string, unknown>) => {
      const now = Date.now()
      const tree = chat.get()
      let then: Value = tree
      for (const [path, sent] of Object.entries(changes))
        then = write(then, keysOf(path), stored(sent, read(then, keysOf(path)), now))
      for (const path of Object.keys(changes))
        if (!allows('write', AppSingleToken._id, keysOf(path), tree, then, now))
          throw new Error(`permission_denied at ${path}`)
      chat.set(then)
    },
    change: async (path: string, step: (value: unknown) => unknown) => {
      const { meanwhile } = local
      local.meanwhile = undefined
      const value = () => {
        const held = read(chat.get(), keysOf(path))
        return held && '0' in Object(held) ? Object.values(held) : held
      }
      if (meanwhile) {
        step(value())
        await meanwhile()
      }
      await local.write({ [path]: step(value()) })
    },
    newKey: async () => `zzz${String(++count).padStart(5, '0')}`,
  }
  return local
}
