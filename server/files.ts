/** What members upload, in memory: the newest when there are too many. */
export const createFiles = (room = 400 * 2 ** 20) => {
  const files = new Map<string, { type: string; bytes: Buffer }>()
  return {
    get: (name: string) => files.get(name),
    async keep(name: string, type: string, file: Blob) {
      files.delete(name)
      files.set(name, {
        type: media.exec(type)?.[0] ?? 'application/octet-stream',
        bytes: await bytesOf(file),
      })
      let held = 0
      for (const [older, { bytes }] of [...files].reverse()) {
        held += bytes.length
        if (held > room) files.delete(older)
      }
      return `/outside/storage/${name.split('/').map(encodeURIComponent).join('/')}`
    },
  }
}

const bytesOf = async (file: Blob) => Buffer.from(await file.arrayBuffer())
/** Anything else could run as a page under the app's own address, be it named behind a picture. */
const media = /^(image\/(?!svg)|video\/|audio\/)[\w.-]+/i

export type Form = Map<string, string | Blob>
export const readForm = async (type: string, bytes: Buffer): Promise<Form> => {
  const form: unknown = await new Response(new Uint8Array(bytes), {
    headers: { 'Content-Type': type },
  }).formData()
  return new Map(form as Iterable<[string, string | Blob]>)
}
