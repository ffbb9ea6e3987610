import { randomUUID } from 'node:crypto'
import { scene } from '../pictures/pictures'
import { scenes } from '../pictures/scenes'
import type { World } from '../world'
import { consent } from './consent'
import { html, page } from './html'
import type { Party } from './party'

const site = { name: 'Instagram', colour: '#c13584' }
const accounts = [
  { username: 'clara.outside', full_name: 'Clara Winslow' },
  { username: 'harbour_light', full_name: 'Harbour Light' },
]
const pageSize = 12
const photos = 30

/** Photo accounts that members can link to their profile. */
export const instagram = (world: World): Party => {
  const tokens = new Map<string, (typeof accounts)[number]>()

  return (call, path) => {
    const { query, origin } = call
    const at = (picture: string) => new URL(picture, origin).href
    if (path === 'authorize')
      return consent(
        call,
        site,
        accounts.map(({ username, full_name }) => ({
          id: username,
          name: username,
          note: full_name,
          picture: at(world.pictureOf(full_name)),
        })),
        chosen => {
          const access_token = randomUUID()
          tokens.set(access_token, accounts.find(({ username }) => username === chosen)!)
          return { access_token }
        },
      )
    if (path === 'done')
      return page(site.name, html`<main><h1>Done</h1><p>You can go back to Pewfold.</p></main>`)
    if (!path) return page(site.name, html`<main><h1>Instagram</h1><p>Photos of your friends.</p></main>`)
    if (!path.startsWith('v1/users/self')) return

    const account = tokens.get(query.access_token)
    const meta = { code: account ? 200 : 400 }
    if (!account)
      return {
        status: 400,
        body: { meta: { ...meta, error_message: 'The access_token provided is invalid.' } },
      }
    if (path === 'v1/users/self')
      return {
        body: {
          meta,
          data: { id: account.username, ...account, profile_picture: at(world.pictureOf(account.full_name)) },
        },
      }
    if (path !== 'v1/users/self/media/recent') return
    const start = Number(query.max_id ?? 0)
    const end = Math.min(start + pageSize, photos)
    const motifs = Object.keys(scenes)
    const data = Array.from({ length: Math.max(end - start, 0) }, (_, i) => {
      const number = start + i
      const url = at(scene(motifs[number % motifs.length], `photo-${number}`, 'square'))
      const image = { url, width: 480, height: 480 }
      const images = { thumbnail: image, low_resolution: image, standard_resolution: image }
      return { id: `${account.username}-${number}`, type: 'image', images, link: url }
    })
    return { body: { meta, data, pagination: end < photos ? { next_max_id: String(end) } : {} } }
  }
}
