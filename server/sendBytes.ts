import type { Answer, Call } from './http'

/** A file, or the part of it that the caller asks for: players load and seek that way. */
export const sendBytes = ({ headers }: Call, type: string, bytes: Buffer): Answer => {
  const common = { 'Accept-Ranges': 'bytes', 'Cache-Control': 'public, max-age=86400' }
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? []
  if (from === undefined) return { type, headers: common, body: bytes }
  const last = Math.min(Number(to || bytes.length - 1), bytes.length - 1)
  if (Number(from) > last)
    return { status: 416, type, headers: { 'Content-Range': `bytes */${bytes.length}` }, body: '' }
  const part = { ...common, 'Content-Range': `bytes ${from}-${last}/${bytes.length}` }
  return { status: 206, type, headers: part, body: bytes.subarray(Number(from), last + 1) }
}
