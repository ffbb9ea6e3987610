import { addressInText, checkValidUrl } from '../../../../utils/webAddresses'

const address = new RegExp(addressInText, 'gi')

/** An address as a browser wants it. */
const whole = (text: string) => (/^www\./i.test(text) ? `https://${text}` : text)

/** The web addresses in a text: as they stand there, whole, and whether the writer has gone on behind them. */
export const addressesIn = (text: string) =>
  Array.from(text.matchAll(address), ({ 0: written, index }) => ({
    written,
    url: whole(written),
    isFinished: /^\s/.test(text.slice(index + written.length)),
  })).filter(({ url }) => checkValidUrl(url))

/** A text without the address at its end, where the preview under it tells the same. */
export const withoutAddress = (text: string, url?: string) => {
  const whole = text.trimEnd()
  const last = addressesIn(whole).at(-1)
  return last && last.url === url && whole.endsWith(last.written)
    ? whole.slice(0, -last.written.length).trimEnd()
    : text
}

/** A text with the address of a card that goes: the card may have been the only one to name it. */
export const withAddress = (text: string, url?: string) =>
  !url || addressesIn(text).some(one => one.url === url) ? text : `${text.trimEnd()} ${url}`.trim()
