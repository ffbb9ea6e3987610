import { type VisitPage, WindowBlocked } from './types'

/** The page that other sites lead back to. It passes its address on and closes. */
const page = 'signed-in.html'

let channel: BroadcastChannel | undefined

/** The address under which that page was opened. Who tries again no longer waits for the first try. */
const passedOn = () =>
  new Promise<string>(resolve => {
    channel?.close()
    channel = new BroadcastChannel('signed-in')
    channel.onmessage = ({ data }) => {
      channel?.close()
      resolve(data)
    }
  })

export const visitPage: VisitPage = async addressFor => {
  // A browser blocks windows that do not open with the tap itself.
  const popup = window.open('', 'outsidePage', 'popup,width=480,height=680')
  if (!popup) throw new WindowBlocked('The browser did not open the page')
  // The page must not lead the app's own window away.
  popup.opener = null
  popup.location.href = await addressFor(`${window.location.origin}/${page}`)
  return passedOn()
}
