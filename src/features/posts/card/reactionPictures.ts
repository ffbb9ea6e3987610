/** The picture of each reaction, in the order of their codes. */
export const reactionPictures = [
  require('../../../../assets/reactions/love.png'),
  require('../../../../assets/reactions/like.png'),
  require('../../../../assets/reactions/smile.png'),
  require('../../../../assets/reactions/pray.png'),
  require('../../../../assets/reactions/sad.png'),
  require('../../../../assets/reactions/wow.png'),
  require('../../../../assets/reactions/angry.png'),
] as const satisfies readonly number[]
