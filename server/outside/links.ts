import { randomBytes } from 'node:crypto'
import type { Party } from './party'

interface Link {
  title: string
  description: string
  imageUrl: string
  data: object
}

/** Short addresses that lead into the app and bring it what they were made with. */
export const links = (): Party => {
  const made = new Map<string, Link>()

  return ({ method, body, origin }, path) => {
    if (!path && method === 'POST') {
      const { title = '', description = '', imageUrl = '', data } = body ?? {}
      if (typeof data !== 'object' || !data) return { status: 400, body: { error: 'A link needs its data.' } }
      const id = randomBytes(6).toString('base64url')
      made.set(id, { title, description, imageUrl, data })
      return { body: { url: `${origin}/outside/links/${id}` } }
    }
    const [id, part] = path.split('/')
    const link = made.get(id)
    if (!link) return
    const { data, ...shown } = link
    if (part === 'data') return { body: { ...data, ...shown } }
    if (!part) return { status: 302, type: 'text/plain', headers: { Location: `/?link=${id}` }, body: '' }
  }
}
