import { setStringAsync } from 'expo-clipboard'
import { Strings } from '../localization/Strings'
import { toast } from './notices'

/** Puts a text on the clipboard and says so. */
export const copyText = async (text: string) => {
  await setStringAsync(text)
  // The menu that the user chose from closes first.
  setTimeout(() => toast(Strings.copied), 300)
}
