import type { SendFile, SizeOfFile } from './types'

const read = async (uri: string) => (await fetch(uri)).blob()
export const sizeOfFile: SizeOfFile = async uri => (await read(uri)).size

export const sendFile: SendFile = async (
  url,
  { uri, field, parameters = {}, headers = {}, onProgress, signal },
) => {
  const form = new FormData()
  for (const [name, value] of Object.entries(parameters)) form.append(name, value)
  form.append(field, await read(uri))
  return new Promise((resolve, reject) => {
    // `fetch` does not tell how far it is.
    const request = new XMLHttpRequest()
    request.open('POST', url)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.onprogress = ({ loaded, total }) => onProgress?.((100 * loaded) / total)
    request.onload = () => resolve({ status: request.status, body: request.responseText })
    request.onerror = request.onabort = () => reject(new Error('The file could not be sent'))
    signal?.addEventListener('abort', () => request.abort())
    request.send(form)
  })
}
