import type { OtherTabs } from './types'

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
}
