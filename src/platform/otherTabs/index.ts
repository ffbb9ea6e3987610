import type { OtherTabs } from './types'

/** A phone has one window. */
export const otherTabs: OtherTabs = {
  onOtherMember: () => () => {},
  reload: async () => {},
  inTurn: (_name, work) => work(),
  tellDone: () => {},
  onDone: () => () => {},
  kept: () => null,
}
