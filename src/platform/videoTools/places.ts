/** Gives and takes bytes of a film, wherever it lies. */
interface Bytes {
  size: number
  read: (at: number, length: number) => Promise<Uint8Array>
  write: (at: number, bytes: Uint8Array<ArrayBuffer>) => void
}

const free = Uint8Array.from('free', letter => letter.charCodeAt(0))

/**
 * Films tell in notes where they were made. All of a film stands in boxes, each with its length and its name: players
 * skip one that is called "free", and nothing else moves.
 */
export const forgetPlaces = async (film: Bytes, from = 0, end = film.size): Promise<void> => {
  for (let at = from; at + 8 <= end; ) {
    const head = await film.read(at, Math.min(16, end - at))
    const view = new DataView(head.buffer, head.byteOffset, head.length)
    const told = view.getUint32(0)
    // A great length stands behind the name, and none means all the rest.
    const isLong = told === 1 && head.length === 16
    const length = isLong ? view.getUint32(8) * 2 ** 32 + view.getUint32(12) : told || end - at
    const [inside, next] = [at + (isLong ? 16 : 8), at + length]
    if (next < inside || next > end) return
    const name = String.fromCharCode(...head.subarray(4, 8))
    if (name === 'moov' || name === 'trak') await forgetPlaces(film, inside, next)
    if (['udta', 'meta', 'uuid'].includes(name)) {
      film.write(at + 4, free)
      film.write(inside, new Uint8Array(next - inside))
    }
    at = next
  }
}
