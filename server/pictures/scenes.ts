import type { Scene } from './canvas'
import { choir, court, friends, lanterns, sharing, town } from './gatherings'
import { camp, churchIn, dove, fields, garden, lake, shore, summit } from './landscapes'
import { book, candles, coffee, rose, shop, table, windows, workshop } from './stillLifes'

/** Every motif that the server can draw, by the name that stands in the picture's address. */
export const scenes: Record<string, Scene> = {
  chapel: churchIn('chapel', 'round'),
  cathedral: churchIn('towers', 'cypress'),
  mission: churchIn('mission', 'palm'),
  basilica: churchIn('dome', 'cypress'),
  mountain: churchIn('chapel', 'pine'),
  // Outside
  camp,
  dove,
  fields,
  garden,
  lake,
  shore,
  summit,
  // Inside
  book,
  candles,
  coffee,
  rose,
  shop,
  table,
  windows,
  workshop,
  // Among people
  choir,
  court,
  friends,
  lanterns,
  sharing,
  town,
}
