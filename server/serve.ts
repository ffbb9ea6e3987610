import type { AddressInfo } from 'node:net'
import { type AppSource, type Handler, listen } from './http'
import { outside } from './outside/index'
import { newcomerLooks } from './outside/signIn'
import { pictures } from './pictures/pictures'
import { rest } from './rest/rest'
import { people } from './seed/data/people'
import { seed } from './seed/seed'
import { videos } from './videos'
import { createWorld } from './world'

interface Options {
  /** 0 takes a free one. */
  port?: number
  app?: AppSource
  /** How many posts the feed holds, for those who want to scroll far. */
  posts?: number
}

/** Starts a server with a world of its own, seeded anew. */
export const serve = async ({ port = 0, app, posts }: Options = {}) => {
  const world = createWorld()
  seed(world, posts)
  const others = outside(world)
  const parts: Handler[] = [
    rest(world),
    pictures(name => people[name]?.look ?? newcomerLooks.get(name)),
    videos,
    others.answer,
  ]
  const answer: Handler = async call => {
    for (const part of parts) {
      const reply = await part(call)
      if (reply) return reply
    }
    world.miss(`${call.method} ${call.path}`)
  }
  const server = await listen(port, answer, app, others.upgrade)
  const taken = (server.address() as AddressInfo).port
  return {
    world,
    port: taken,
    address: `http://localhost:${taken}`,
    close: () =>
      new Promise<void>(done => {
        others.close()
        server.close(() => done())
        server.closeAllConnections()
      }),
  }
}
