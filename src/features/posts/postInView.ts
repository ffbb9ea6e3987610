import type { PostScreen } from './card/postCard'

/** When a post counts as visible, and which of the visible ones may play its video. */
interface View {
  percent: number
  milliseconds: number
  /** The place among three. Of two the first plays, of more the last. */
  ofThree: 0 | 1
  /** Told when none is visible. */
  none: 0 | ''
}

const home: View = { percent: 100, milliseconds: 500, ofThree: 0, none: '' }
const page: View = { percent: 50, milliseconds: 1, ofThree: 1, none: 0 }
const views: { [Screen in PostScreen]?: View } = {
  Newsfeed: home,
  Recommendations: { percent: 70, milliseconds: 500, ofThree: 0, none: 0 },
}
export const viewOf = (screen: PostScreen) => views[screen] ?? page

/** The place of the post in view, from those of all visible ones. */
export const postInView = (visible: number[], { ofThree, none }: View) => {
  if (!visible.length) return none
  return visible.length > 3 ? visible[visible.length - 1] : visible[visible.length === 3 ? ofThree : 0]
}
