import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Handler } from './http'
import { sendBytes } from './sendBytes'

/** Short clips that stand in for whatever members film, each with its first frame. They lie in `assets`. */
const clips = ['candles', 'lake']
const folder = '/outside/storage/samples/'
const types: Record<string, string> = { mp4: 'video/mp4', jpg: 'image/jpeg' }

export const clip = (name: string) => ({ url: `${folder}${name}.mp4`, still: `${folder}${name}.jpg` })

/** Videos of the outside video service, by their ids. */
export const hostedVideos: Record<string, string> = {
  480100201: 'candles',
  480100202: 'lake',
  480100203: 'candles',
}

/** Answers the clips, in parts where the player asks for parts. */
export const videos: Handler = async call => {
  const { path } = call
  const [name, kind] = path.startsWith(folder) ? path.slice(folder.length).split('.') : []
  if (!clips.includes(name) || !types[kind]) return
  const bytes = await readFile(join(__dirname, 'assets', `${name}.${kind}`))
  return sendBytes(call, types[kind], bytes)
}
