import { requireNativeModule } from 'expo-modules-core'
import { pickVideo } from '../../src/device/pickVideo'
import { currentNotices } from '../../src/utils/notices'

const box = (name: string, ...inside: (string | Buffer)[]) => {
  const all = Buffer.concat([Buffer.from(name), ...inside.map(part => Buffer.from(part))])
  const head = Buffer.alloc(4)
  head.writeUInt32BE(all.length + 4)
  return Buffer.concat([head, all])
}
const place = '+29.4241-098.4936/'
const picture = box('mdat', 'the picture itself')
const filmed = () =>
  box('moov', box('mvhd', 'head'), box('udta', box('©xyz', place)), box('trak', box('meta', place)))

/** A film on the phone, as its file system gives it. */
let film: Buffer
const { FileSystemFile } = requireNativeModule('FileSystem')
Object.defineProperty(FileSystemFile.prototype, 'size', { get: () => film.length })
FileSystemFile.prototype.move = async () => {}
FileSystemFile.prototype.open = () => ({
  offset: 0,
  readBytes(length: number) {
    return new Uint8Array(film.subarray(this.offset, this.offset + length))
  },
  writeBytes(bytes: Uint8Array) {
    film.set(bytes, this.offset)
  },
  close() {},
})

const cut = jest.fn(async () => ({ uri: 'file:///cut.mp4' }))
requireNativeModule('ExpoTrimVideo').trimVideo = cut

test.each([
  ['camera', 40, 40],
  ['camera', 75, 60],
  ['gallery', 75, undefined],
] as const)('a film of the %s that lasts %s seconds', async (from, seconds, kept) => {
  film = Buffer.concat([picture, filmed()])
  const assets = [{ uri: 'file:///film.mp4', duration: seconds * 1000, width: 1080, height: 1920 }]
  const picker = requireNativeModule('ExponentImagePicker')
  picker.launchCameraAsync = picker.launchImageLibraryAsync = async () => ({ assets })
  const picked = await pickVideo(from)
  expect(picked?.length).toBe(kept)
  expect(film.includes(place)).toBe(false)
  expect(film.includes(picture)).toBe(true)
  if (kept !== seconds) expect(currentNotices().toast).toMatch(kept ? /first minute/ : /1 minute/)
})
