import type { World } from '../world'
import { towns } from './data/people'

/** Pages around the corner from where a map opens: how far east and north, in thousandths of a degree. */
const aroundTheCorner: Record<string, [east: number, north: number]> = {
  'san-jose-mill': [0.9, 1.7],
  'fischer-coffee': [-1, 0.6],
  jigsaw: [0.3, -0.8],
  'oleary-pianos': [-0.8, -2],
  quilts: [1.2, -1.7],
  'ortiz-auto': [3.6, 1.1],
  mothers: [-4.2, 2.4],
  'river-bikes': [2.2, 5.1],
  'all-saints': [-3.1, -4.6],
}
const featured = ['san-jose-mill', 'oleary-pianos', 'mothers', 'soup-kitchen']

export const seedMap = (world: World) => {
  const [lng, lat] = towns.sanAntonio.loc
  for (const one of [...world.parish, ...world.group, ...world.business]) {
    const [east, north] = aroundTheCorner[one._id] ?? []
    if (east !== undefined) one.loc = [lng + east / 1000, lat + north / 1000]
    if (featured.includes(one._id)) one.isFeatured = true
  }
}
