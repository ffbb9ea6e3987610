import { textScale } from '../../components/textStyles'
import type { Coordinates } from '../../platform/location/types'
import { pointOf } from '../../platform/map/mercator'
import type { Region } from '../../platform/map/types'
import type { Pin } from './pinKinds'

/** The whole map, in points, and how much of its lower edge an open card covers. */
export interface Room {
  width: number
  height: number
  covered: number
}

/** How far the search field reaches down. */
const top = 68
/** What the round buttons take in their corner. */
const buttons = { width: 66, height: 124 }
/** The largest pin. */
const [pinWidth, pinHeight] = [45, 55]
/** How far the texts at the pins widen with their letters, on the narrowest phones. */
const wider = Math.min(textScale, 1.4)
export const nameWidth = 150 * wider
/** What tells more above the pin of a featured page. */
export const cardWidth = 180 * wider
/** Large letters need its room. */
export const hasCardPicture = textScale <= 1.2
const card = { width: cardWidth + 4, height: 24 + 70 * textScale }
const nameHeight = 26 * textScale

/** Whether a pin with its card fits between the search field and an open card. */
export const holdsCard = ({ height, covered }: Room) => height - covered - top >= pinHeight + card.height

/** Whether the card of the pin at a place would show whole. */
export const isCardFree = (at: Coordinates, region: Region, { width, height, covered }: Room) => {
  const x = width * (0.5 + (at.longitude - region.longitude) / region.longitudeDelta)
  const y = height * (0.5 - (at.latitude - region.latitude) / region.latitudeDelta)
  const lowest = height - covered
  const isUnderButtons = x + card.width / 2 > width - buttons.width && y > lowest - buttons.height
  const isBetweenEdges = Math.min(x, width - x) > card.width / 2
  return isBetweenEdges && y - pinHeight - card.height > top && y < lowest && !isUnderButtons
}

/** The region, moved until a pin and what stands above it are in the middle of what is free. */
export const middled = (at: Coordinates, region: Region, room: Room, hasCard: boolean): Region => {
  const { height, covered } = room
  const above = hasCard && holdsCard(room) ? card.height : nameHeight
  const foot = (top + height - covered + pinHeight + above) / 2
  return {
    ...region,
    longitude: at.longitude,
    latitude: at.latitude + (foot / height - 0.5) * region.latitudeDelta,
  }
}

/** More pins than that are too many for a phone. */
const most = 300

/** Of very many pins those around what shows, and from far away one for each place: it would hide the others. */
export const worthDrawing = (pins: Pin[], region: Region, { width }: Room, chosen?: Pin) => {
  if (pins.length <= most) return pins
  const near = pins.filter(({ latitude, longitude }) => {
    const turns = (longitude - region.longitude) / 360
    // Beyond the date line the next turn begins.
    const across = Math.abs(turns - Math.round(turns)) * 360
    return across < region.longitudeDelta && Math.abs(latitude - region.latitude) < region.latitudeDelta
  })
  if (near.length <= most) return near
  const size = ((region.longitudeDelta / 360) * pinWidth) / width
  const placeOf = (pin: Pin) => {
    if (pin.id === chosen?.id || pin.page.isFeatured) return pin.id
    const { x, y } = pointOf(pin)
    return `${Math.round(x / size)} ${Math.round(y / size)}`
  }
  return [...new Map(near.map(pin => [placeOf(pin), pin])).values()]
}
