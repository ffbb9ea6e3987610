import { setStringAsync } from 'expo-clipboard'
import { Strings } from '../localization/Strings'
import { toast } from './notices'

/** Safari takes what comes later only when it was announced with the tap itself. */
const announced = async (text: Promise<string>) => {
  const words = text.then(known => new Blob([known], { type: 'text/plain' }))
  await navigator.clipboard.write([new ClipboardItem({ 'text/plain': words })])
  return true
}

/** Puts a text on the clipboard and says so. */
export const copyText = async (text: string | Promise<string>) => {
  const isLater = typeof text !== 'string' && 'ClipboardItem' in globalThis
  const isCopied =
    (isLater && (await announced(text).catch(() => false))) || (await setStringAsync(await text))
  if (!isCopied) throw new Error('Nothing was copied')
  // The menu that the user chose from closes first.
  setTimeout(() => toast(Strings.copied), 300)
}
