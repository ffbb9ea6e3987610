import type { OtherTabs } from './types'

/** Firefox gives neither this nor locks to a site that may keep nothing, and whose tabs so share nothing. */
const openChannel = () => {
  try {
    return new BroadcastChannel('done')
  } catch {
    return undefined
  }
}
const done = openChannel()

export const otherTabs: OtherTabs = {
  onOtherMember(listener) {
    // The id stays when only the token is a new one.
    const hear = ({ key }: StorageEvent) => key === '_id' && listener()
    window.addEventListener('storage', hear)
    return () => window.removeEventListener('storage', hear)
  },
  async reload() {
    // Without an answer, the page of the browser itself would stand there for good.
    await fetch(window.location.href, { cache: 'no-store' })
    window.location.reload()
  },
  inTurn: (name, work) =>
    // Browsers have locks for pages that came over https, and for the own computer.
    done && navigator.locks
      ? new Promise((resolve, reject) => {
          navigator.locks
            .request(name, async () => {
              await work().then(resolve, reject)
              // What was told of it arrives first.
              await new Promise(rest => setTimeout(rest, 200))
            })
            .catch(reject)
        })
      : work(),
  tellDone: id => done?.postMessage(id),
  onDone(listener) {
    const hear = ({ data }: MessageEvent<string>) => listener(data)
    done?.addEventListener('message', hear)
    return () => done?.removeEventListener('message', hear)
  },
  kept: key => localStorage.getItem(key),
}
